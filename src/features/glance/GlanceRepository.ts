import { provider } from '~/core/container';
import { path } from '~/core/utils/path';
import { DioClient } from '~/data/api/DioClient';
import { type OrderStageTime, parseOrderStages } from './OrderStageTime';
import { parseWeeklyTrend, type WeeklyTrend } from './WeeklyTrend';

const WEEKS = 8;

export interface GlanceRepository {
  weeklyTrend(): Promise<WeeklyTrend | undefined>;
  orderStages(orderId: string): Promise<OrderStageTime[]>;
}

export class ApiGlanceRepository implements GlanceRepository {
  async weeklyTrend() {
    const { data } = await DioClient.instance.dio.get('/reports/weekly-trend', { params: { weeks: WEEKS } });
    return parseWeeklyTrend(data);
  }

  async orderStages(orderId: string) {
    const { data } = await DioClient.instance.dio.get(path`/service-orders/${orderId}/stages`);
    return parseOrderStages(data);
  }
}

export const glanceRepositoryProvider = provider<GlanceRepository>(() => new ApiGlanceRepository(), {
  name: 'glanceRepository',
});
