import assignment from 'icon:assignment';
import { useRouter } from '~/core/router';
import type { JobRecord } from '~/domain/entities/JobRecord';
import type { OrderJobForms } from '~/domain/entities/OrderJobForms';
import { Button } from '~/ui/Button';
import { type ResolvedJobForm, resolveOpenForms } from '../resolveOpenForms';
import { JobFormScreen } from './JobFormScreen';
import { JobRecordCard } from './JobRecordCard';
import classes from './OrderJobFormsScreen.module.css';

interface OrderJobFormListProps extends OrderJobForms {
  orderId: string;
}

export function OrderJobFormList({ orderId, records, availableForms, vehicleKind }: OrderJobFormListProps) {
  const router = useRouter();
  const forms = resolveOpenForms(availableForms);
  const formOf = ({ tradeKey, formCode }: JobRecord) =>
    forms.find((form) => form.tradeKey === tradeKey && form.def.code === formCode);
  const open = ({ tradeKey, def, hints, prefill }: ResolvedJobForm, record?: JobRecord) =>
    void router.pushPage<boolean>(
      <JobFormScreen
        orderId={orderId}
        tradeKey={tradeKey}
        definition={def}
        record={record}
        vehicleKind={vehicleKind}
        hints={hints}
        initialValues={prefill}
      />,
      { beginsRecord: !record, name: `${tradeKey} ${def.code} ${record?.id}` },
    );
  return (
    <>
      <p className={classes.intro}>
        Fotoğraf ve belgeler zorunlu değil (yıldızlı alanlar formun kendisi için gerekli); müşteri yalnız "Müşteri
        görsün" dediğiniz dolu alanları görür.
      </p>
      {records.map((record) => {
        const form = record.locked ? undefined : formOf(record);
        return (
          <JobRecordCard
            key={record.id}
            orderId={orderId}
            record={record}
            onEdit={form && (() => open(form, record))}
          />
        );
      })}
      <div className={classes.forms}>
        {forms.map((form, i) => (
          <Button
            // biome-ignore lint/suspicious/noArrayIndexKey: one form may be open twice
            key={i}
            icon={assignment}
            onPressed={() => open(form)}
            dataKey={`job-form-open-${form.def.code}`}
          >
            {form.def.title}
          </Button>
        ))}
      </div>
      {forms.length === 0 && records.length === 0 && <p>Bu iş emri için meslek formu yok.</p>}
    </>
  );
}
