/*
 * Provides the rewards repository as its domain interface, implemented by the API class made here.
 */
import { provider } from '~/core/container';
import { ApiRewardsRepository } from '~/data/api/ApiRewardsRepository';
import type { RewardsRepository } from '~/domain/repositories/RewardsRepository';

export const rewardsRepositoryProvider = provider((): RewardsRepository => new ApiRewardsRepository(), {
  name: 'rewardsRepository',
});
