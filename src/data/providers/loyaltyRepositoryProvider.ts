/*
 * Provides the loyalty repository under a name, as the domain interface over the API class.
 */
import { provider } from '~/core/container';
import { ApiLoyaltyRepository } from '~/data/api/ApiLoyaltyRepository';
import type { LoyaltyRepository } from '~/domain/repositories/LoyaltyRepository';

export const loyaltyRepositoryProvider = provider((): LoyaltyRepository => new ApiLoyaltyRepository(), {
  name: 'loyaltyRepository',
});
