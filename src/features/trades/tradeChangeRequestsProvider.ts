/*
 * Offers the trade change requests that the business repository returns, wrapped in `ownData`.
 */
import { businessRepositoryProvider } from '~/data/providers/businessRepositoryProvider';
import { ownData } from '~/features/providers/serverData';

export const tradeChangeRequestsProvider = ownData('tradeChangeRequests', businessRepositoryProvider, (business) =>
  business.getTradeChangeRequests(),
);
