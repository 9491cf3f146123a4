import { useState } from 'react';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { type AppContext, useLayer } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import type { MeasurementValue } from '~/domain/entities/MeasurementValue';
import type { OrderWorkItem } from '~/domain/entities/OrderWorkItem';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { AppSelectField } from '~/ui/AppSelectField';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { numbers } from '~/ui/form/numbers';
import { useTextController } from '~/ui/form/useTextController';
import { SwitchTile } from '~/ui/SwitchTile';
import { useSave } from '~/ui/saving/useSave';
import { showAppSheet } from '~/ui/showAppSheet';
import { showAppSnack } from '~/ui/showAppSnack';
import { TextField } from '~/ui/TextField';
import { type MeasurementField, measurementFields } from '../measurementFields';
import { byCode, type Measurements } from '../measurementsToSave';
import type { OrderWork } from '../OrderWork';
import classes from './editMeasurements.module.css';

/** Opens the sheet for what the workshop's trades measure on a piece of work. */
export async function editMeasurements(context: AppContext, work: OrderWork, item: OrderWorkItem): Promise<void> {
  const fields = measurementFields(context.container.read(currentBusinessProvider));
  if (fields.length === 0) {
    showAppSnack(context, 'Bu meslekler için tanımlı ölçüm yok.', 'info');
    return;
  }
  await showAppSheet(context, <MeasurementEditor work={work} item={item} fields={fields} />);
}

interface MeasurementEditorProps {
  work: OrderWork;
  item: OrderWorkItem;
  fields: readonly MeasurementField[];
}

function MeasurementEditor({ work, item, fields }: MeasurementEditorProps) {
  const { close } = useLayer();
  const [known] = useState<KnownVersions<Measurements>>(() => [byCode(item.measurements)]);
  const [edited, setEdited] = useState(known[0]);
  const form = useForm();
  const { saving, save } = useSave();

  const submit = () =>
    void save(() => work.measure(item, fields, { known, edited }), {
      changesData: false,
      done: 'Ölçümler kaydedildi.',
      failed: errorText,
      onSaved: close,
    });

  return (
    <AppSheetBody title={`Ölçümler — ${item.name}`} busy={saving}>
      <Form form={form} onSubmit={submit} className={classes.content}>
        <p className={classes.note}>"Müşteriye göster" varsayılan kapalıdır; yalnız izinli ölçümlerde açılabilir.</p>
        {fields.map((field) => (
          <MeasurementInput
            key={field.code}
            field={field}
            measured={edited[field.code] ?? { code: field.code, value: undefined, share: false }}
            onChanged={(measured) => setEdited((latest) => ({ ...latest, [field.code]: measured }))}
          />
        ))}
        <Button wide type="submit" dataKey="measurements-save">
          Kaydet
        </Button>
      </Form>
    </AppSheetBody>
  );
}

interface MeasurementInputProps {
  field: MeasurementField;
  measured: MeasurementValue;
  onChanged: (measured: MeasurementValue) => void;
}

function MeasurementInput({ field, measured, onChanged }: MeasurementInputProps) {
  const { code, label, type, unit, shareable, options = [] } = field;
  const { value, share } = measured;
  const text = useTextController(String(value ?? ''));
  const setValue = (next: unknown) => onChanged({ ...measured, value: next });
  return (
    <div>
      {type === 'boolean' && <SwitchTile flush title={label} value={value === true} onChanged={setValue} />}
      {type === 'select' && <AppSelectField label={label} value={value} items={options} onChanged={setValue} />}
      {type === 'number' && (
        <TextField
          controller={text}
          label={unit ? `${label} (${unit})` : label}
          number={numbers.quantity}
          onChanged={(typed) => setValue(numbers.quantity.read(typed) ?? typed.trim())}
          dataKey={`measurement-${code}`}
        />
      )}
      {shareable && (
        <SwitchTile
          dense
          flush
          title={<span className={classes.share}>Müşteriye göster</span>}
          value={share}
          onChanged={(next) => onChanged({ ...measured, share: next })}
          dataKey={`share-${code}`}
        />
      )}
    </div>
  );
}
