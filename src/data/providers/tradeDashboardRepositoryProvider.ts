/*
 * Provides the trade dashboard repository, with the API class as implementation and the domain
 * interface as the type users get.
 */
import { provider } from '~/core/container';
import { ApiTradeDashboardRepository } from '~/data/api/ApiTradeDashboardRepository';
import type { TradeDashboardRepository } from '~/domain/repositories/TradeDashboardRepository';

export const tradeDashboardRepositoryProvider = provider(
  (): TradeDashboardRepository => new ApiTradeDashboardRepository(),
  {
    name: 'tradeDashboardRepository',
  },
);
