import type { Container } from '~/core/container';
import { keyOf } from '~/core/container/keyOf';
import { CreateOnce } from '~/core/data/CreateOnce';
import { lookFirst, seekAmong } from '~/core/data/lookFirst';
import { jobFormRepositoryProvider } from '~/data/providers/jobFormRepositoryProvider';
import { JobRecord } from '~/domain/entities/JobRecord';
import type { FilledJobForm } from '~/domain/repositories/JobFormRepository';
import { orderJobFormsProvider } from './orderJobFormsProvider';

function saysSame(record: JobRecord, { tradeKey, formCode, payload }: FilledJobForm): boolean {
  const stored = JobRecord.values(record);
  const isStored = ([code, value]: [string, unknown]) => keyOf(stored[code]) === keyOf(value);
  return record.tradeKey === tradeKey && record.formCode === formCode && Object.entries(payload.values).every(isStored);
}

/** For a form that is filled in for the first time. */
export function newJobRecord(container: Container, orderId: string): CreateOnce<FilledJobForm, JobRecord> {
  const forms = container.read(jobFormRepositoryProvider);
  const seek = seekAmong({
    known: () => container.read(orderJobFormsProvider(orderId)).value?.records,
    load: async () => (await forms.getOrderJobForms(orderId)).records,
    isOf: saysSame,
  });
  return new CreateOnce({
    create: lookFirst((form, idempotencyKey) => forms.save(orderId, form, { idempotencyKey }), seek),
    update: (_, form, known) => forms.save(orderId, form, { known }),
  });
}
