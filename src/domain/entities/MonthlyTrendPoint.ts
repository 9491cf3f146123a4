/*
 * Reads one month's revenue for the trend of a MonthlyCard, with 0 for a missing sum.
 */
import { decimal, type JsonObject, text } from '~/core/utils/json';

export interface MonthlyTrendPoint {
  /** "2025-03" */
  readonly month: string;
  /** In lira. */
  readonly revenue: number;
}

export const MonthlyTrendPoint = {
  fromJson: (json: JsonObject): MonthlyTrendPoint => ({ month: text(json.month), revenue: decimal(json.revenue) ?? 0 }),
};
