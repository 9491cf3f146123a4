/*
 * Loads the workshop's reward points and the items of the reward shop.
 */
import { rewardsRepositoryProvider } from '~/data/providers/rewardsRepositoryProvider';
import { RewardPointsSummary } from '~/domain/entities/RewardPointsSummary';
import { ownData, workshopData } from './serverData';

export const rewardPointsProvider = workshopData(
  'rewardPoints',
  rewardsRepositoryProvider,
  (rewards) => rewards.getPoints(),
  RewardPointsSummary.fromJson({}),
);

/**
 * Asked for even without a workshop, and again when the workshop's record is replaced.
 */
export const rewardShopProvider = ownData('rewardShop', rewardsRepositoryProvider, (rewards) => rewards.getShopItems());
