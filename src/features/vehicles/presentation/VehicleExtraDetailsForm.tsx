import { useState } from 'react';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { useAppContext, useLayer } from '~/core/router';
import { digitsOf } from '~/core/utils/digitsOf';
import { errorText } from '~/core/utils/errorText';
import { parseInteger } from '~/core/utils/json';
import { vehicleExtraDetailsRepositoryProvider } from '~/data/providers/vehicleExtraDetailsRepositoryProvider';
import type { VehicleExtraDetails } from '~/domain/entities/VehicleExtraDetails';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { useTextController } from '~/ui/form/useTextController';
import { useSave } from '~/ui/saving/useSave';
import { TextField } from '~/ui/TextField';
import { isValidTireDot, isValidTireSize } from '../tireChecks';
import { ReceivedChoice } from './ReceivedChoice';
import classes from './VehicleExtraDetailsForm.module.css';

const between = (least: number, most: number) => (text: string) => {
  const number = parseInteger(text) ?? least;
  return number >= least && number <= most ? undefined : `${least}-${most} arası yazın`;
};

const fits = (isValid: (text: string) => boolean, error: string) => (text: string) =>
  !text.trim() || isValid(text.trim()) ? undefined : error;

interface VehicleExtraDetailsFormProps {
  vehicleId: string;
  motorcycle: boolean;
  initial: VehicleExtraDetails;
  onSaved: () => void;
}

/** Stands in a sheet. */
export function VehicleExtraDetailsForm({ vehicleId, motorcycle, initial, onSaved }: VehicleExtraDetailsFormProps) {
  const { container } = useAppContext();
  const sheet = useLayer();
  const form = useForm();
  const cc = useTextController(initial.engineCc?.toString());
  const keys = useTextController(initial.keyCount?.toString());
  const note = useTextController(initial.accessoriesNote);
  const size = useTextController(initial.size);
  const dot = useTextController(initial.dot);
  const [helmet, setHelmet] = useState(initial.helmetReceived);
  const [bag, setBag] = useState(initial.bagReceived);
  const [known] = useState<KnownVersions<VehicleExtraDetails>>([initial]);
  const { saving, save } = useSave();

  const submit = () => {
    const details = {
      engineCc: parseInteger(cc.text),
      keyCount: parseInteger(keys.text),
      helmetReceived: helmet,
      bagReceived: bag,
      accessoriesNote: note.text.trim() || undefined,
      size: size.text.trim() || undefined,
      dot: dot.text || undefined,
    };
    const write = async () => {
      await container.read(vehicleExtraDetailsRepositoryProvider).save(vehicleId, details, motorcycle, known);
      onSaved();
    };
    void save(write, { failed: errorText, onSaved: () => sheet.close() });
  };

  return (
    <AppSheetBody title="Araç Ayrıntıları" busy={saving}>
      <Form form={form} onSubmit={submit} className={classes.form}>
        {motorcycle && (
          <>
            <TextField
              controller={cc}
              label="Motor hacmi (cc)"
              hint="125, 250, 650…"
              inputMode="numeric"
              format={digitsOf}
              validator={between(1, 3000)}
              dataKey="extra-engine-cc"
            />
            <TextField
              controller={keys}
              label="Teslim alınan anahtar sayısı"
              inputMode="numeric"
              format={digitsOf}
              validator={between(0, 10)}
              dataKey="extra-key-count"
            />
            <ReceivedChoice label="Kask" value={helmet} onChanged={setHelmet} />
            <ReceivedChoice label="Çanta" value={bag} onChanged={setBag} />
            <TextField controller={note} label="Aksesuar notu" hint="Telefon tutucu, koruma demiri…" maxLength={255} />
          </>
        )}
        <TextField
          controller={size}
          label="Lastik ölçüsü"
          hint={motorcycle ? '120/70 ZR17' : '205/55 R16'}
          autoCapitalize="characters"
          suggestions={false}
          validator={fits(isValidTireSize, 'Ölçüyü 205/55 R16 biçiminde yazın')}
          dataKey="extra-tire-size"
        />
        <TextField
          controller={dot}
          label="DOT (hafta + yıl)"
          hint="2423"
          inputMode="numeric"
          format={digitsOf}
          maxLength={4}
          validator={fits(isValidTireDot, '4 hane: hafta + yıl (ör. 2423)')}
          dataKey="extra-tire-dot"
        />
        <Button type="submit" enabled={!saving} dataKey="extra-save">
          {saving ? 'Kaydediliyor…' : 'Kaydet'}
        </Button>
      </Form>
    </AppSheetBody>
  );
}
