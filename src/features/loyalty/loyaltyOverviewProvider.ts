/*
 * Reads the loyalty overview from the repository for the loyalty screen to load and retry.
 */
import { loyaltyRepositoryProvider } from '~/data/providers/loyaltyRepositoryProvider';
import { ownPagesData } from '~/features/providers/serverData';

export const loyaltyOverviewProvider = ownPagesData('loyaltyOverview', loyaltyRepositoryProvider, (loyalty) =>
  loyalty.overview(),
);
