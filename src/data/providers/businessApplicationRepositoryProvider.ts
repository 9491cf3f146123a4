/*
 * Provides the business application repository, so that users depend on the domain interface and
 * the API class is chosen here.
 */
import { provider } from '~/core/container';
import { ApiBusinessApplicationRepository } from '~/data/api/ApiBusinessApplicationRepository';
import type { BusinessApplicationRepository } from '~/domain/repositories/BusinessApplicationRepository';

export const businessApplicationRepositoryProvider = provider(
  (): BusinessApplicationRepository => new ApiBusinessApplicationRepository(),
  { name: 'businessApplicationRepository' },
);
