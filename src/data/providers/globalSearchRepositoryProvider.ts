/*
 * Provides the global search repository, whose API class is chosen in the factory and typed as the
 * interface.
 */
import { provider } from '~/core/container';
import { ApiGlobalSearchRepository } from '~/data/api/ApiGlobalSearchRepository';
import type { GlobalSearchRepository } from '~/domain/repositories/GlobalSearchRepository';

export const globalSearchRepositoryProvider = provider((): GlobalSearchRepository => new ApiGlobalSearchRepository(), {
  name: 'globalSearchRepository',
});
