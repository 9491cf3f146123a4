/*
 * Provides the job pool repository; the factory returns the API class as the domain interface.
 */
import { provider } from '~/core/container';
import { ApiJobPoolRepository } from '~/data/api/ApiJobPoolRepository';
import type { JobPoolRepository } from '~/domain/repositories/JobPoolRepository';

export const jobPoolRepositoryProvider = provider((): JobPoolRepository => new ApiJobPoolRepository(), {
  name: 'jobPoolRepository',
});
