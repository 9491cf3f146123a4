import { rewardsRepositoryProvider } from '~/data/providers/rewardsRepositoryProvider';
import { workshopData } from '~/features/providers/serverData';

export const rewardRedemptionsProvider = workshopData(
  'rewardRedemptions',
  rewardsRepositoryProvider,
  (rewards) => rewards.getRedemptions(),
  [],
);
