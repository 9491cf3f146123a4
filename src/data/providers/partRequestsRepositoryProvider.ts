/*
 * Provides the part requests repository; the factory needs no arguments and returns the API class
 * as the interface.
 */
import { provider } from '~/core/container';
import { ApiPartRequestsRepository } from '~/data/api/ApiPartRequestsRepository';
import type { PartRequestsRepository } from '~/domain/repositories/PartRequestsRepository';

export const partRequestsRepositoryProvider = provider((): PartRequestsRepository => new ApiPartRequestsRepository(), {
  name: 'partRequestsRepository',
});
