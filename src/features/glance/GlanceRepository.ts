/*
 * Fetches the weekly trend and the stages of an order from the API and turns each reply into typed
 * data through its parser. Callers reach it by the provider, typed as the interface, so another
 * implementation can take its place.
 */
import { provider } from '~/core/container';
import { path } from '~/core/utils/path';
import { api } from '~/data/api/requests';
import { type OrderStageTime, parseOrderStages } from './OrderStageTime';
import { parseWeeklyTrend, type WeeklyTrend } from './WeeklyTrend';

/**
 * Sent with the request, so the server decides what eight weeks cover.
 */
const WEEKS = 8;

export interface GlanceRepository {
  /**
   * Undefined stands for a reply without a usable trend, which callers must expect.
   */
  weeklyTrend(): Promise<WeeklyTrend | undefined>;
  orderStages(orderId: string): Promise<OrderStageTime[]>;
}

export class ApiGlanceRepository implements GlanceRepository {
  async weeklyTrend() {
    return parseWeeklyTrend(await api.get('/reports/weekly-trend', { weeks: WEEKS }));
  }

  async orderStages(orderId: string) {
    return parseOrderStages(await api.get(path`/service-orders/${orderId}/stages`));
  }
}

export const glanceRepositoryProvider = provider<GlanceRepository>(() => new ApiGlanceRepository(), {
  name: 'glanceRepository',
});
