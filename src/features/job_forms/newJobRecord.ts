import type { Container } from '~/core/container';
import { CreateOnce } from '~/core/data/CreateOnce';
import { jobFormRepositoryProvider } from '~/data/providers/jobFormRepositoryProvider';
import type { JobRecord } from '~/domain/entities/JobRecord';
import type { FilledJobForm } from '~/domain/repositories/JobFormRepository';

/** For a form that is filled in for the first time. */
export function newJobRecord(container: Container, orderId: string): CreateOnce<FilledJobForm, JobRecord> {
  const forms = container.read(jobFormRepositoryProvider);
  return new CreateOnce({
    create: (form, idempotencyKey) => forms.save(orderId, form, { idempotencyKey }),
    update: (record, form) => forms.save(orderId, form, { record }),
  });
}
