/*
 * Provides the closures repository under a name; the return type keeps the API class out of sight.
 */
import { provider } from '~/core/container';
import { ApiClosuresRepository } from '~/data/api/ApiClosuresRepository';
import type { ClosuresRepository } from '~/domain/repositories/ClosuresRepository';

export const closuresRepositoryProvider = provider((): ClosuresRepository => new ApiClosuresRepository(), {
  name: 'closuresRepository',
});
