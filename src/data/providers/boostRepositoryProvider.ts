/*
 * Provides the boost repository: the factory makes the API version and returns it as the
 * interface.
 */
import { provider } from '~/core/container';
import { ApiBoostRepository } from '~/data/api/ApiBoostRepository';
import type { BoostRepository } from '~/domain/repositories/BoostRepository';

export const boostRepositoryProvider = provider((): BoostRepository => new ApiBoostRepository(), {
  name: 'boostRepository',
});
