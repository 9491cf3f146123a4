import type { Container } from '~/core/container';
import { CreateOnce } from '~/core/data/CreateOnce';
import { jobFormRepositoryProvider } from '~/data/providers/jobFormRepositoryProvider';
import { type FiledForm, JobRecord } from '~/domain/entities/JobRecord';
import type { FilledJobForm, SaveJobFormOptions } from '~/domain/repositories/JobFormRepository';
import { orderJobFormsProvider } from './orderJobFormsProvider';

/** For a form that is filled in for the first time. */
export function newJobRecord(container: Container, orderId: string): CreateOnce<FilledJobForm, FiledForm> {
  const forms = container.read(jobFormRepositoryProvider);
  const save = async (form: FilledJobForm, options: SaveJobFormOptions) =>
    JobRecord.filed(await forms.save(orderId, form, options));
  return new CreateOnce({
    create: (form) => save(form, { others: container.read(orderJobFormsProvider(orderId)).value?.records }),
    update: (_, form, known) => save(form, { known }),
  });
}
