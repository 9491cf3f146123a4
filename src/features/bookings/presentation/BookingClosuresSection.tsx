import { useState } from 'react';
import { useAppContext } from '~/core/router';
import type { DateRange } from '~/core/utils/DateRange';
import { errorText } from '~/core/utils/errorText';
import { ClosureDaysButton } from '~/features/closures/presentation/ClosureDaysButton';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { Button } from '~/ui/Button';
import { emptyLater } from '~/ui/form/emptyLater';
import { Form, useForm } from '~/ui/form/Form';
import { useEntered } from '~/ui/form/useEntered';
import { useTextController } from '~/ui/form/useTextController';
import { useSave } from '~/ui/saving/useSave';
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
  const [range, enterRange, setRange] = useEntered<DateRange | undefined>('closure', undefined, form);
  const [problem, setProblem] = useState<string>();
  const reason = useTextController();

  const submit = () => {
    setProblem(range ? undefined : 'Tarih seçin.');
    if (!range) return;
    const closure = { startsOn: range.from, endsOn: range.to, reason: reason.text.trim() };
    void save(() => create(closure), {
      done: 'Kapalı gün eklendi.',
      failed: errorText,
      about: 'Kapalı gün eklenemedi.',
      onFailed: setProblem,
      onSaved: emptyLater(reason, [range, setRange]),
    });
  };

  return (
    <Question title="Kapalı günler">
      <Form form={form} onSubmit={submit} className={classes.question}>
        <ClosureDaysButton days={range} enabled={!saving} onPicked={enterRange} dataKey="booking-closure-pick" />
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
