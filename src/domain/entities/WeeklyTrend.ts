/*
 * Reads the weekly orders and revenue, and hands them out as plain number lists. `includesRevenue`
 * is decided once for the whole reply and rules both the parsing and `revenues`.
 */
import { decimal, envelope, integer, isTrue, listOf, moment, onlyObject } from '~/core/utils/json';

export interface WeeklyTrendPoint {
  readonly orders: number;
  /**
   * Undefined where it is hidden, 0 where it may be seen but wasn't sent.
   */
  readonly revenue?: number;
}

/** The last weeks, oldest first. */
export interface WeeklyTrend {
  readonly points: readonly WeeklyTrendPoint[];
  /** Whether the member may see the revenue. */
  readonly includesRevenue: boolean;
}

export const WeeklyTrend = {
  orderCounts: ({ points }: WeeklyTrend): number[] => points.map(({ orders }) => orders),

  /** None for members who may not see them. */
  revenues: ({ points, includesRevenue }: WeeklyTrend): number[] | undefined =>
    includesRevenue ? points.map(({ revenue = 0 }) => revenue) : undefined,
};

export function parseWeeklyTrend(body: unknown): WeeklyTrend | undefined {
  const { series, includes_revenue } = envelope(body);
  // An empty array passes and gives a trend without points.
  if (!Array.isArray(series)) return undefined;
  const includesRevenue = isTrue(includes_revenue);
  const points = listOf(series, (element): WeeklyTrendPoint | undefined => {
    const week = onlyObject(element);
    // The date is only a condition for keeping the week; the point doesn't carry it.
    if (!week || !moment(week.week_start)) return undefined;
    return { orders: integer(week.orders) ?? 0, revenue: includesRevenue ? (decimal(week.revenue) ?? 0) : undefined };
  });
  return { points, includesRevenue };
}
