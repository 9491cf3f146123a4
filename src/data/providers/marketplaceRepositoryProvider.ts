/*
 * Provides the marketplace repository; users are typed against the domain interface, while the
 * factory makes the API class.
 */
import { provider } from '~/core/container';
import { ApiMarketplaceRepository } from '~/data/api/ApiMarketplaceRepository';
import type { MarketplaceRepository } from '~/domain/repositories/MarketplaceRepository';

export const marketplaceRepositoryProvider = provider((): MarketplaceRepository => new ApiMarketplaceRepository(), {
  name: 'marketplaceRepository',
});
