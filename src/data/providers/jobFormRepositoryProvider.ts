/*
 * Provides the job form repository, linking the domain interface to the API class behind it.
 */
import { provider } from '~/core/container';
import { ApiJobFormRepository } from '~/data/api/ApiJobFormRepository';
import type { JobFormRepository } from '~/domain/repositories/JobFormRepository';

export const jobFormRepositoryProvider = provider((): JobFormRepository => new ApiJobFormRepository(), {
  name: 'jobFormRepository',
});
