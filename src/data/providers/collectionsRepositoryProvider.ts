/*
 * Provides the collections repository, built without arguments from the API class and typed as the
 * domain interface.
 */
import { provider } from '~/core/container';
import { ApiCollectionsRepository } from '~/data/api/ApiCollectionsRepository';
import type { CollectionsRepository } from '~/domain/repositories/CollectionsRepository';

export const collectionsRepositoryProvider = provider((): CollectionsRepository => new ApiCollectionsRepository(), {
  name: 'collectionsRepository',
});
