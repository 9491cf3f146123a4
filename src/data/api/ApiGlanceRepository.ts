/*
 * Reads the weekly trend and the stages of one order over `api`, and passes each reply on
 * unchecked, so what a malformed body leads to is settled by the domain parsers.
 */
import { path } from '~/core/utils/path';
import { parseOrderStages } from '~/domain/entities/OrderStageTime';
import { parseWeeklyTrend } from '~/domain/entities/WeeklyTrend';
import type { GlanceRepository } from '~/domain/repositories/GlanceRepository';
import { api } from './requests';

const WEEKS = 8;

export class ApiGlanceRepository implements GlanceRepository {
  async weeklyTrend() {
    return parseWeeklyTrend(await api.get('/reports/weekly-trend', { weeks: WEEKS }));
  }

  async orderStages(orderId: string) {
    return parseOrderStages(await api.get(path`/service-orders/${orderId}/stages`));
  }
}
