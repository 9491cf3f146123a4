/*
 * Gives callers the dashboard's trade widgets, all in one list.
 */
import type { TradeDashboardWidget } from '~/domain/entities/TradeDashboardWidget';

export interface TradeDashboardRepository {
  getTradeWidgets(): Promise<TradeDashboardWidget[]>;
}
