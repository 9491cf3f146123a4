/*
 * Defines the data of a workshop's ads and submissions, giving workshopData a key, the repository
 * provider, a fetch function and an empty value.
 */
import { boostRepositoryProvider } from '~/data/providers/boostRepositoryProvider';
import { MyBoosts } from '~/domain/entities/MyBoosts';
import { workshopData } from '~/features/providers/serverData';

export const myBoostsProvider = workshopData(
  'myBoosts',
  boostRepositoryProvider,
  (boosts) => boosts.getMyBoosts(),
  MyBoosts.none,
);

export const adSubmissionsProvider = workshopData(
  'adSubmissions',
  boostRepositoryProvider,
  (boosts) => boosts.getAdSubmissions(),
  [],
);
