import { collectionsRepositoryProvider } from '~/data/providers/collectionsRepositoryProvider';
import { noneIfRefused, recordData } from '~/features/providers/serverData';

/** None for members whom the server refuses the figures. */
export const customerStatementProvider = recordData(
  'customerStatement',
  collectionsRepositoryProvider,
  (collections, customerId) => noneIfRefused(collections.getStatement(customerId)),
);
