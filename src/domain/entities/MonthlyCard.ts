/*
 * Reads the card of one month from JSON, with its top jobs and a trend of single months. Missing
 * counts and amounts become 0, and the two lists are mapped element by element through TopJob and
 * MonthlyTrendPoint. The interface and the reader share one name, so a single import serves as
 * type and as value.
 */
import { decimal, integer, type JsonObject, sentObjects, text } from '~/core/utils/json';
import { MonthlyTrendPoint } from './MonthlyTrendPoint';
import { TopJob } from './TopJob';

/** How the month went, with amounts in lira. */
export interface MonthlyCard {
  /** "2025-03" */
  readonly month: string;
  readonly revenue: number;
  readonly vehiclesIn: number;
  readonly topJobs: readonly TopJob[];
  readonly customersRecalled: number;
  readonly outstandingReceivables: number;
  readonly pointsEarned: number;
  /**
   * Stays undefined when it wasn't sent, where the other numbers become 0.
   */
  readonly profileViews?: number;
  readonly headline: string;
  readonly trend6m: readonly MonthlyTrendPoint[];
}

export const MonthlyCard = {
  fromJson: (json: JsonObject): MonthlyCard => ({
    month: text(json.month),
    revenue: decimal(json.revenue) ?? 0,
    vehiclesIn: integer(json.vehicles_in) ?? 0,
    topJobs: sentObjects(json.top_jobs).map(TopJob.fromJson),
    customersRecalled: integer(json.customers_recalled) ?? 0,
    outstandingReceivables: decimal(json.outstanding_receivables) ?? 0,
    pointsEarned: integer(json.points_earned) ?? 0,
    profileViews: integer(json.profile_views),
    headline: text(json.headline),
    trend6m: sentObjects(json.trend_6m).map(MonthlyTrendPoint.fromJson),
  }),
};
