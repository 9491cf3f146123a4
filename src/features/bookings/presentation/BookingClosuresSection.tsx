import dateRange from 'icon:date_range';
import { useState } from 'react';
import { useSave } from '~/core/data/useSave';
import { useAppContext } from '~/core/router';
import { useEntered } from '~/core/router/useEntered';
import type { DateRange } from '~/core/utils/DateRange';
import { errorText } from '~/core/utils/errorText';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { pickDateRange } from '~/core/widgets/pickDateRange';
import { closureRangeLabel } from '~/features/closures/closureTexts';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';
import { newBookingClosure } from '../newBookingClosure';
import { BookingClosureList } from './BookingClosureList';
import classes from './BookingSettingsForm.module.css';
import { Question } from './Question';

/** Days on which the workshop works, but takes no bookings. */
export function BookingClosuresSection() {
  const context = useAppContext();
  const form = useForm();
  const { saving, save } = useSave();
  const [create] = useState(() => newBookingClosure(context.container));
  const [range, enterRange, setRange] = useEntered<DateRange | undefined>(undefined, undefined, form);
  const [problem, setProblem] = useState<string>();
  const reason = useTextController();

  const pick = async () => {
    const today = IstanbulTime.today();
    const picked = await pickDateRange(context, {
      title: 'Başlangıç ve bitiş (tek gün için aynı tarih)',
      confirm: 'Seç',
      first: today,
      last: today.add({ days: 365 }),
      initial: range,
      opensAt: today,
    });
    if (picked) enterRange(picked);
  };

  const submit = () => {
    setProblem(range ? undefined : 'Tarih seçin.');
    if (!range) return;
    const typed = reason.text;
    void save(() => create({ startsOn: range.from, endsOn: range.to, reason: typed.trim() }), {
      done: 'Kapalı gün eklendi.',
      failed: errorText,
      about: 'Kapalı gün eklenemedi.',
      onFailed: setProblem,
      onSaved() {
        setRange(undefined);
        // What was typed for the next days meanwhile stays.
        if (reason.text === typed) reason.text = '';
      },
    });
  };

  return (
    <Question title="Kapalı günler">
      <Form form={form} onSubmit={submit} className={classes.question}>
        <Button
          variant="outlined"
          icon={dateRange}
          enabled={!saving}
          onPressed={() => void pick()}
          dataKey="booking-closure-pick"
        >
          {range ? closureRangeLabel(range.from, range.to) : 'Tarih seç'}
        </Button>
        <TextField
          controller={reason}
          label="Neden (yalnız siz görürsünüz)"
          maxLength={80}
          dataKey="booking-closure-reason"
        />
        <ErrorLine text={problem} dataKey="booking-closure-error" />
        <Button type="submit" variant="tonal" busy={saving} dataKey="booking-closure-add">
          Kapalı gün ekle
        </Button>
      </Form>
      <BookingClosureList />
    </Question>
  );
}
