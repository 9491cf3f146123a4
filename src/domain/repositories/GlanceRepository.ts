/*
 * Reads a weekly trend, which callers must expect to be undefined, and one order's stage times.
 */
import type { OrderStageTime } from '~/domain/entities/OrderStageTime';
import type { WeeklyTrend } from '~/domain/entities/WeeklyTrend';

export interface GlanceRepository {
  weeklyTrend(): Promise<WeeklyTrend | undefined>;
  orderStages(orderId: string): Promise<OrderStageTime[]>;
}
