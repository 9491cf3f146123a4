/*
 * Supplies the part request board as workshop data, fetched with the `load` of the repository.
 */
import { partRequestsRepositoryProvider } from '~/data/providers/partRequestsRepositoryProvider';
import { workshopData } from '~/features/providers/serverData';

export const partRequestsProvider = workshopData(
  'partRequests',
  partRequestsRepositoryProvider,
  (requests) => requests.load(),
  { open: [], mine: [], usedToday: 0 },
);
