import { collectionsRepositoryProvider } from '~/data/providers/collectionsRepositoryProvider';
import { CollectionsDashboard } from '~/domain/entities/CollectionsDashboard';
import { workshopData } from '~/features/providers/serverData';

export const collectionsDashboardProvider = workshopData(
  'collectionsDashboard',
  collectionsRepositoryProvider,
  (collections) => collections.getDashboard(),
  CollectionsDashboard.empty,
);
