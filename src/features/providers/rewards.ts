import { futureProvider } from '~/core/container';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { rewardsRepositoryProvider } from '~/data/providers/rewardsRepositoryProvider';
import { RewardPointsSummary } from '~/domain/entities/RewardPointsSummary';
import { requireBusinessId } from './requireBusinessId';
import { workshopData } from './serverData';

export const rewardPointsProvider = workshopData(
  'rewardPoints',
  rewardsRepositoryProvider,
  (rewards) => rewards.getPoints(),
  RewardPointsSummary.fromJson({}),
);

/** What a workshop can take depends on who it is. */
export const rewardShopProvider = futureProvider(
  (ref) => {
    ref.watch(dataVersionProvider);
    requireBusinessId(ref);
    return ref.watch(rewardsRepositoryProvider).getShopItems();
  },
  { name: 'rewardShop' },
);

export const rewardRedemptionsProvider = workshopData(
  'rewardRedemptions',
  rewardsRepositoryProvider,
  (rewards) => rewards.getRedemptions(),
  [],
);
