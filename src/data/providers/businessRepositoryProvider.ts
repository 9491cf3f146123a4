/*
 * Provides the business repository, with the API class made in the factory and hidden behind its
 * interface.
 */
import { provider } from '~/core/container';
import { ApiBusinessRepository } from '~/data/api/ApiBusinessRepository';
import type { BusinessRepository } from '~/domain/repositories/BusinessRepository';

export const businessRepositoryProvider = provider((): BusinessRepository => new ApiBusinessRepository(), {
  name: 'businessRepository',
});
