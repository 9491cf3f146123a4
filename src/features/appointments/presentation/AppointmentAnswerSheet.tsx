/*
 * Edits the workshop's answer to a request in a sheet that closes with the finished answer. The
 * fields start from the answer as it stands and keep raw text; only on submitting does
 * AppointmentAnswer.read parse and check it all. A problem stays in the sheet as an error line,
 * and nothing is saved here: the caller receives the answer and sends it. SlotChoice holds no
 * state of its own and reports each choice back.
 */
import calendarMonth from 'icon:calendar_month';
import close from 'icon:close';
import save from 'icon:save';
import send from 'icon:send';
import { useState } from 'react';
import { useAppContext, useLayer } from '~/core/router';
import { twoDigits } from '~/core/utils/FormatUtils';
import { amountText } from '~/core/utils/typedNumbers';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { pickSlot } from '~/features/quotes/presentation/pickSlot';
import { quoteSlotLabel } from '~/features/quotes/quoteLabels';
import { tomorrowAt } from '~/features/quotes/quoteOfferFields';
import { ReplyTemplatePicker } from '~/features/work_tools/presentation/ReplyTemplatePicker';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { Chip } from '~/ui/Chip';
import { Chips } from '~/ui/Chips';
import { Form, useForm } from '~/ui/form/Form';
import { numbers } from '~/ui/form/numbers';
import { useEntered } from '~/ui/form/useEntered';
import { useTextController } from '~/ui/form/useTextController';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import { AppointmentAnswer, DAYS_AHEAD, LONGEST_NOTE } from '../AppointmentAnswer';
import classes from './AppointmentAnswerSheet.module.css';

/** Asks for a price, a time and a note. Its result differs from the workshop's earlier answer. */
export function AppointmentAnswerSheet({ item }: { item: AppointmentRequestItem }) {
  const start = AppointmentAnswer.of(item);
  // Closing the layer with a value is how the answer reaches whoever opened the sheet.
  const { close: answerWith } = useLayer<AppointmentAnswer>();
  const amount = useTextController(amountText(start.amount));
  const amountMax = useTextController(amountText(start.amountMax));
  const note = useTextController(start.note);
  const [slot, setSlot] = useEntered(undefined, start.slot);
  const form = useForm();
  const [problem, setProblem] = useState<string>();
  // A booking has its time already, so the choice of slot is left out below. The slot then keeps
  // its starting value, and read sees no new time to check.
  const isBooking = item.slotState !== undefined;
  // Decides between sending and merely saving in the button, and whether the member is told to
  // phone the customer instead.
  const getsEmail = item.customerNotifyChannel === 'email';

  const submit = () => {
    const typed = { amount: amount.text, amountMax: amountMax.text, note: note.text, slot };
    // A string is the reason for refusal, an object the answer. An unchanged answer is refused
    // too, so the caller isn't handed one that has nothing to send.
    const answer = AppointmentAnswer.read(item, typed);
    if (typeof answer === 'string') setProblem(answer);
    else answerWith(answer);
  };
  // Picking a time drops the last error, which may have been about the old one. Errors about other
  // fields return on the next submit if they still hold.
  const choose = (chosen: Temporal.Instant) => {
    setSlot(chosen);
    setProblem(undefined);
  };

  return (
    <AppSheetBody title={isBooking ? 'Fiyat ve not ver' : 'Fiyat ve saat ver'}>
      <Form form={form} onSubmit={submit} className={classes.sheet}>
        <TextField
          controller={amount}
          label="Tutar (KDV dahil, ₺)"
          number={numbers.asTyped}
          dataKey="appointment-answer-amount"
        />
        <TextField
          controller={amountMax}
          label="Üst tutar (isteğe bağlı, KDV dahil)"
          number={numbers.asTyped}
          dataKey="appointment-answer-amount-max"
        />
        {!isBooking && <SlotChoice slot={slot} onChosen={choose} onRemoved={() => setSlot(undefined)} />}
        <div>
          <ReplyTemplatePicker kind="appointmentNote" controller={note} />
        </div>
        <TextField
          controller={note}
          label="Not (müşteri görür)"
          minLines={2}
          maxLines={3}
          maxLength={LONGEST_NOTE}
          counter
          autoCapitalize="sentences"
          dataKey="appointment-answer-note"
        />
        {!getsEmail && (
          <Note faint dataKey="appointment-answer-no-email">
            Müşteri e-posta bırakmadı; fiyatı telefonla bildirin.
          </Note>
        )}
        <ErrorLine text={problem} dataKey="appointment-answer-error" />
        <Button wide type="submit" icon={getsEmail ? send : save} dataKey="appointment-answer-submit">
          {getsEmail ? 'Müşteriye gönder' : 'Kaydet'}
        </Button>
      </Form>
    </AppSheetBody>
  );
}

/**
 * Undefined means that no time is chosen. Removing has its own callback, so onChosen always
 * receives a real time.
 */
interface SlotChoiceProps {
  slot: Temporal.Instant | undefined;
  onChosen: (slot: Temporal.Instant) => void;
  onRemoved: () => void;
}

/** When the customer may come: tomorrow at one of two usual hours, or at any other time. */
function SlotChoice({ slot, onChosen, onRemoved }: SlotChoiceProps) {
  const context = useAppContext();

  const pick = async () => {
    // Passes on the same 90 days that validate allows, so that the picker and the check share one
    // limit.
    const picked = await pickSlot(context, { titles: ['Randevu günü', 'Randevu saati'], reach: DAYS_AHEAD, slot });
    // Leaving the picker without a time keeps the present slot; it doesn't clear it.
    if (picked) onChosen(picked);
  };

  // The two chips compare moments, not how the time was chosen: picking tomorrow at 09:00 through
  // the picker marks the first chip as well. The chip for removing appears only while there is a
  // time, and the line below spells out the choice, which matters when neither usual hour is
  // selected.
  return (
    <section aria-label="Saat">
      <h3 className={classes.heading}>Saat</h3>
      <Chips>
        {[9, 14].map((hour) => (
          <Chip
            key={hour}
            label={`Yarın ${twoDigits(hour)}:00`}
            selected={slot?.equals(tomorrowAt(hour)) ?? false}
            onTap={() => onChosen(tomorrowAt(hour))}
            dataKey={`appointment-answer-slot-${hour}`}
          />
        ))}
        <Chip
          icon={calendarMonth}
          label="Başka bir saat"
          onTap={() => void pick()}
          dataKey="appointment-answer-slot-pick"
        />
        {slot && <Chip icon={close} label="Saati kaldır" onTap={onRemoved} dataKey="appointment-answer-slot-clear" />}
      </Chips>
      <Text weight={600} dataKey="appointment-answer-slot-label">
        {slot ? quoteSlotLabel(slot) : 'Saat seçilmedi'}
      </Text>
    </section>
  );
}
