/*
 * Makes the trade widgets from the repository available to watch, as `TradeWidgetsSection` does.
 */
import { tradeDashboardRepositoryProvider } from '~/data/providers/tradeDashboardRepositoryProvider';
import { workshopData } from '~/features/providers/serverData';

export const tradeDashboardWidgetsProvider = workshopData(
  'tradeDashboardWidgets',
  tradeDashboardRepositoryProvider,
  (board) => board.getTradeWidgets(),
  [],
);
