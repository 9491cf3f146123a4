import save from 'icon:save';
import swapHoriz from 'icon:swap_horiz';
import { useState } from 'react';
import { useAppContext } from '~/core/router';
import { vehicleKeyRepositoryProvider } from '~/data/providers/vehicleKeyRepositoryProvider';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { Chip } from '~/ui/Chip';
import { emptyLater } from '~/ui/form/emptyLater';
import { Form, useForm } from '~/ui/form/Form';
import { useTextController } from '~/ui/form/useTextController';
import { useChange } from '~/ui/saving/useChange';
import { showAppSnack } from '~/ui/showAppSnack';
import { TextField } from '~/ui/TextField';
import { keyStatuses, keyStatusLabelTr } from '../keyStatuses';
import { vehicleKeyStateProvider } from '../parkingProviders';
import classes from './fieldForm.module.css';

/** Where the key goes next. Only what is new is typed, so nothing is taken over from where it is now. */
export function NewKeyMoveForm({ vehicleId }: { vehicleId: string }) {
  const context = useAppContext();
  const { container } = context;
  const form = useForm();
  const [toStatus, setToStatus] = useState<string>();
  const holder = useTextController();
  const cabinet = useTextController();
  const note = useTextController();
  const { saving, change } = useChange();

  const submit = () => {
    if (!toStatus) {
      showAppSnack(context, 'Önce yeni durumu seçin.', 'warning');
      return;
    }
    const to = {
      toStatus,
      holderText: holder.text.trim(),
      cabinetLocation: cabinet.text.trim(),
      note: note.text.trim(),
    };
    const known = container.read(vehicleKeyStateProvider(vehicleId)).value;
    change(() => container.read(vehicleKeyRepositoryProvider).updateKey(vehicleId, to, known), {
      done: 'Anahtar durumu güncellendi.',
      // The next key often goes to the same person or place.
      onSaved: emptyLater(note),
    });
  };

  return (
    <SectionCard title="Durum Değiştir" icon={swapHoriz}>
      <Form form={form} onSubmit={submit} className={classes.form}>
        <div className={classes.chips}>
          {keyStatuses.map((status) => (
            <Chip
              key={status}
              label={keyStatusLabelTr(status)}
              selected={status === toStatus}
              onTap={() => setToStatus(status)}
              dataKey={`key-status-${status}`}
            />
          ))}
        </div>
        <TextField
          controller={holder}
          label="Kimde? (isim, opsiyonel)"
          hint="Örn. Ahmet Usta"
          autoCapitalize="words"
          dataKey="key-holder"
        />
        <TextField controller={cabinet} label="Dolap / slot no (opsiyonel)" hint="Örn. Slot 7" autoCapitalize="words" />
        <TextField controller={note} label="Not (opsiyonel)" autoCapitalize="sentences" />
        <Button type="submit" wide icon={save} enabled={!saving} dataKey="key-save">
          Kaydet
        </Button>
      </Form>
    </SectionCard>
  );
}
