/*
 * Asks for the reason of a refusal and an optional note, and hands both to whoever opened the
 * sheet. `kind` picks the title, the reasons and the button's label from the same key. The sheet
 * sends nothing itself: `submit` either closes the layer with the input or shows an error and
 * stays open. Reason, error and note live only as long as the sheet does.
 */
import { useState } from 'react';
import { type StateController, useController } from '~/core/container';
import { useLayer } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { BookingActionKind } from '~/domain/enums/BookingActionKind';
import type { BookingActionInput } from '~/domain/repositories/BookingRepository';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { useTextController } from '~/ui/form/useTextController';
import { RadioGroup } from '~/ui/RadioGroup';
import { RadioTile } from '~/ui/RadioTile';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import { bookingSlotShortLabel } from '../bookingLabels';
import classes from './BookingActionSheet.module.css';

/**
 * The keys of `reasons` are what goes out as `reason`; the texts are only shown. Changing a key
 * therefore changes the data, while changing a text does not.
 */
const REFUSALS = {
  decline: {
    title: 'Randevuyu onaylama',
    reasons: {
      slot_full: 'Bu saat dolu',
      closed_that_day: 'O gün kapalıyız',
      not_our_work: 'Bu işi yapmıyoruz',
      other: 'Diğer',
    },
  },
  cancel: {
    title: 'Randevuyu iptal et',
    reasons: { emergency: 'Beklenmedik bir durum', staff_unavailable: 'Usta müsait değil', other: 'Diğer' },
  },
};

interface BookingActionSheetProps {
  /**
   * Only 'decline' and 'cancel' fit, since confirming has no entry above and needs no reason.
   */
  kind: keyof typeof REFUSALS;
  /**
   * A controller and not a plain item, because the booking may change while the sheet is open:
   * `checkSeenBooking` writes the new hour into the one it is given.
   */
  seen: StateController<AppointmentRequestItem>;
}

/** Asks why the customer can't come, and what else to tell them. */
export function BookingActionSheet({ kind, seen }: BookingActionSheetProps) {
  // Listens to the controller, so a new hour shows up without losing the chosen reason or the
  // note.
  const { slotAt } = useController(seen);
  const { close } = useLayer<BookingActionInput>();
  // Nothing is chosen at first, so the member has to pick a reason before anything is sent.
  const [reason, setReason] = useState<string>();
  const [error, setError] = useState<string>();
  const note = useTextController();
  const { title, reasons } = REFUSALS[kind];

  const choose = (key: string) => {
    setReason(key);
    setError(undefined);
  };
  // A note left blank goes out as an empty string, not as undefined.
  const submit = () => (reason ? close({ reason, message: note.text.trim() }) : setError('Bir neden seçin.'));

  return (
    <AppSheetBody title={title}>
      <div className={classes.content}>
        {slotAt && <Text color={rvTokens.textSecondary}>{bookingSlotShortLabel(slotAt)}</Text>}
        <h3 className={classes.heading}>Neden</h3>
        <RadioGroup label="Neden" value={reason} onChanged={choose}>
          {Object.entries(reasons).map(([key, label]) => (
            <RadioTile key={key} dense flush title={label} value={key} dataKey={`booking-reason-${key}`} />
          ))}
        </RadioGroup>
        <TextField
          controller={note}
          label="Müşteriye not (isteğe bağlı)"
          minLines={2}
          maxLines={3}
          maxLength={255}
          dataKey="booking-action-note"
        />
        <Text color={rvTokens.textSecondary} dataKey="booking-action-notify-note">
          Müşteriye e-postayla haber verilir.
        </Text>
        <ErrorLine text={error} dataKey="booking-action-error" />
        <Button wide onPressed={submit} dataKey="booking-action-submit">
          {BookingActionKind[kind].label}
        </Button>
      </div>
    </AppSheetBody>
  );
}
