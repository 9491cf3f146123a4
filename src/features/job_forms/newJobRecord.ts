import type { Container } from '~/core/container';
import { CreateOnce } from '~/core/data/CreateOnce';
import { jobFormRepositoryProvider } from '~/data/providers/jobFormRepositoryProvider';
import type { JobRecord } from '~/domain/entities/JobRecord';
import type { FilledJobForm } from '~/domain/repositories/JobFormRepository';
import { orderJobFormsProvider } from './orderJobFormsProvider';

/** For a form that is filled in for the first time. */
export function newJobRecord(container: Container, orderId: string): CreateOnce<FilledJobForm, JobRecord> {
  const forms = container.read(jobFormRepositoryProvider);
  return new CreateOnce({
    create: (form) =>
      forms.save(orderId, form, { others: container.read(orderJobFormsProvider(orderId)).value?.records }),
    update: (_, form, known) => forms.save(orderId, form, { known }),
  });
}
