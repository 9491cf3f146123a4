/*
 * Lets the user add a maintenance reminder for one vehicle, due on a day, at a mileage or at
 * whichever of the two is given. The fields live in local state and text controllers, and create
 * gathers them into one rule when the form is submitted. Saving goes through a single CreateOnce
 * object kept for the life of the form, so that trying again after a lost reply is tied to the
 * first attempt. After a successful save the mileage, note and day are emptied, while the type
 * stays.
 */
import add from 'icon:add';
import addAlert from 'icon:add_alert';
import { useState } from 'react';
import { useWatch } from '~/core/container';
import { useToday } from '~/core/data/useNow';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { reminderTypeLabelTr, selectableReminderTypes } from '~/domain/enums/reminderTypes';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { vehicleProvider } from '~/features/providers/vehicles';
import { OptionalDay } from '~/shared/widgets/OptionalDay';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { AppSelectField } from '~/ui/AppSelectField';
import { Button } from '~/ui/Button';
import { emptyLater } from '~/ui/form/emptyLater';
import { Form, useForm } from '~/ui/form/Form';
import { numbers } from '~/ui/form/numbers';
import { useTextController } from '~/ui/form/useTextController';
import { useSave } from '~/ui/saving/useSave';
import { showAppSnack } from '~/ui/showAppSnack';
import { TextField } from '~/ui/TextField';
import { newReminder } from '../newReminder';
import classes from './NewReminderForm.module.css';

export function NewReminderForm({ vehicleId }: { vehicleId: string }) {
  const context = useAppContext();
  // The choice depends on the current business, so it can change while the form is open.
  const types = selectableReminderTypes(useWatch(currentBusinessProvider));
  // This is a wish, not yet the type that gets saved: it may be missing from the types on offer.
  const [chosenType, setChosenType] = useState('oil');
  const [dueDate, setDueDate] = useState<Temporal.PlainDate>();
  const form = useForm();
  const km = useTextController();
  const note = useTextController();
  // Created once, in the state initializer. A new object on each render would forget what had been
  // sent, and a second try could then leave two rules. It keeps the vehicleId of the first render.
  const [creation] = useState(() => newReminder(context.container, vehicleId));
  const { saving, save } = useSave();
  // Falls back to the first type on offer if the chosen one is not among them. With no types at
  // all it is undefined, which disables the button and makes create return early.
  const type = types.includes(chosenType) ? chosenType : types[0];
  // The day can be picked from today up to 730 days ahead, and the picker opens 30 days ahead.
  const today = useToday();
  // Only a hint beside the mileage field. The mileage entered is not compared with it.
  const mileage = useWatch(vehicleProvider(vehicleId), ({ value }) => value?.mileage);

  const create = () => {
    if (!type) return;
    // Undefined stands for no mileage. The check below compares with undefined and not for truth,
    // so a 0 would count as an entry.
    const dueKm = numbers.whole.read(km.text);
    // A rule with neither a day nor a mileage would never fall due, so at least one is required.
    // Both together are allowed.
    if (!dueDate && dueKm === undefined) {
      showAppSnack(context, 'Hatırlatma için tarih veya kilometre girin.', 'warning');
      return;
    }
    // Built before saving starts, so later typing does not alter what is sent. The note may be
    // empty.
    const rule = { type, dueDate, dueKm, note: note.text.trim() };
    // emptyLater is called now, with the fields as they are at the start of the save, and what it
    // returns runs only on success. After a failure the entries are still there for another try.
    void save(() => creation.save(rule), {
      done: 'Hatırlatma kuralı eklendi.',
      failed: errorText,
      onSaved: emptyLater(km, note, [dueDate, setDueDate]),
    });
  };

  return (
    <SectionCard title="Yeni Hatırlatma Kuralı" icon={addAlert}>
      <Form form={form} onSubmit={create} className={classes.fields}>
        <AppSelectField
          label="Tip"
          value={type}
          items={types.map((value) => ({ value, label: reminderTypeLabelTr(value) }))}
          onChanged={(value) => setChosenType(value ?? 'oil')}
          dataKey="reminder-type"
        />
        <OptionalDay
          day={dueDate}
          label="Tarih seç (opsiyonel)"
          first={today}
          last={today.add({ days: 730 })}
          opensAt={today.add({ days: 30 })}
          onChanged={setDueDate}
          dataKey="reminder-date"
        />
        <TextField
          controller={km}
          label="Kilometre (opsiyonel)"
          helper={joined(['Gösterge kaç olunca?', mileage && `Son: ${FormatUtils.km(mileage)}`], ' ')}
          number={numbers.whole}
          dataKey="reminder-km"
        />
        <TextField controller={note} label="Not (opsiyonel)" />
        <Button type="submit" wide icon={add} enabled={!saving && type !== undefined} dataKey="reminder-save">
          Kural Ekle
        </Button>
      </Form>
    </SectionCard>
  );
}
