/*
 * Turns the body of a reply into typed counts and sums for the dashboard, two months and the order
 * statuses. parseMobileSummary unwraps the data object and hands each part to its own reader, and
 * the readers share count and amount. Counts fall back to 0, while amounts stay undefined when
 * nothing was sent and throw on a text that can't be parsed. That error isn't caught here, so
 * callers must expect either undefined or a FormatError.
 */
import { readEnum } from '~/core/utils/enums';
import { FormatError } from '~/core/utils/errors';
import { integer, isObject, type JsonObject, onlyObject, parseDecimal } from '~/core/utils/json';
import { sumOf } from '~/core/utils/sumOf';
import { PaymentMethod } from '~/domain/enums/PaymentMethod';
import { parseOrderStatus } from '~/domain/enums/parseOrderStatus';
import type { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';

/** The workshop's orders as they stand now. */
export interface DashboardCounts {
  readonly open: number;
  readonly intakeToday: number;
  readonly ready: number;
  readonly waitingParts: number;
  readonly waitingApproval: number;
  readonly dueToday: number;
  readonly unpaid: number;
  /** Only for members who may see amounts, like the sums of a month. */
  readonly remainingTotal?: number;
}

export interface MonthCounts {
  readonly count: number;
  /**
   * Undefined means that no sum came, which is not the same as 0.
   */
  readonly revenue?: number;
  readonly collected?: number;
  readonly byMethod: Readonly<Partial<Record<PaymentMethod, number>>>;
}

export interface MobileSummary {
  readonly dashboard: DashboardCounts;
  readonly month: MonthCounts;
  readonly previousMonth: MonthCounts;
  readonly statusCounts: Readonly<Partial<Record<ServiceOrderStatus, number>>>;
}

const count = (value: unknown): number => integer(value) ?? 0;

/** A wrong sum would mislead, so a text that is no number spoils the whole summary. */
function amount(value: unknown): number | undefined {
  if (typeof value === 'number') return value;
  // null and a missing sum end here without an error, as do flags and objects; only texts are
  // parsed.
  if (typeof value !== 'string') return undefined;
  const parsed = parseDecimal(value);
  if (parsed === undefined) throw new FormatError('a number was expected');
  return parsed;
}

const readDashboard = (json: JsonObject): DashboardCounts => ({
  open: count(json.open),
  intakeToday: count(json.intake_today),
  ready: count(json.ready),
  waitingParts: count(json.waiting_parts),
  waitingApproval: count(json.waiting_approval),
  dueToday: count(json.due_today),
  unpaid: count(json.unpaid),
  remainingTotal: amount(json.remaining_total),
});

function readMonth(value: unknown): MonthCounts {
  // A month that is missing reads as count 0 with no sums, so previousMonth is there even when the
  // server sent none.
  const json = onlyObject(value) ?? {};
  const byMethod: Partial<Record<PaymentMethod, number>> = {};
  for (const [key, sum] of Object.entries(onlyObject(json.by_method) ?? {})) {
    const method = readEnum(PaymentMethod, key, 'other');
    const paid = amount(sum);
    // Several keys can end up as other, so sums are added rather than set: cheque 20, then other
    // 5, gives 25. A null sum adds no key.
    if (paid !== undefined) byMethod[method] = sumOf([byMethod[method] ?? 0, paid]);
  }
  return { count: count(json.count), revenue: amount(json.revenue), collected: amount(json.collected), byMethod };
}

function readStatusCounts(value: unknown): MobileSummary['statusCounts'] {
  const counts: Partial<Record<ServiceOrderStatus, number>> = {};
  for (const [key, orders] of Object.entries(onlyObject(value) ?? {})) {
    const status = parseOrderStatus(key);
    // Unlike the payments, a second key that reads as the same status replaces the first count.
    if (status) counts[status] = count(orders);
  }
  return counts;
}

/** None without the counts of the day, whatever else came. */
export function parseMobileSummary(body: unknown): MobileSummary | undefined {
  const data = isObject(body) ? onlyObject(body.data) : undefined;
  const dashboard = onlyObject(data?.dashboard);
  if (!data || !dashboard) return undefined;
  return {
    dashboard: readDashboard(dashboard),
    month: readMonth(data.month),
    previousMonth: readMonth(data.previous_month),
    statusCounts: readStatusCounts(data.status_counts),
  };
}
