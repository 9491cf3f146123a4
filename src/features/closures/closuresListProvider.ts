import { closuresRepositoryProvider } from '~/data/providers/closuresRepositoryProvider';
import { workshopData } from '~/features/providers/serverData';

export const closuresListProvider = workshopData(
  'closuresList',
  closuresRepositoryProvider,
  (closures) => closures.list(),
  [],
);
