import { futureProvider } from '~/core/container';
import { loyaltyRepositoryProvider } from '~/data/providers/loyaltyRepositoryProvider';

/** Only what is done on its own page changes it. */
export const loyaltyOverviewProvider = futureProvider((ref) => ref.watch(loyaltyRepositoryProvider).overview(), {
  name: 'loyaltyOverview',
});
