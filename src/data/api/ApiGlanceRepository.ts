import { path } from '~/core/utils/path';
import { type OrderStageTime, parseOrderStages } from '~/domain/entities/OrderStageTime';
import { parseWeeklyTrend, type WeeklyTrend } from '~/domain/entities/WeeklyTrend';
import { api } from './requests';

const WEEKS = 8;

export interface GlanceRepository {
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
