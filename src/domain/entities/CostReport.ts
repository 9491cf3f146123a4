/*
 * Reads the cost history of a vehicle into totals, years with their months, businesses and single
 * entries. One helper reads the sums at every level, and rows that can't be read are left out
 * instead of failing the whole report. Money stays the text that the server sent, so nothing here
 * adds it up. A separate function takes the path of the printable page out of another response.
 */
import { type JsonObject, listOf, onlyInteger, onlyObject, trimmed } from '~/core/utils/json';

/** Jobs and their money, as the server has added it up. */
export interface CostSum {
  readonly count: number;
  readonly withoutAmount: number;
  readonly amount?: string;
  readonly paid?: string;
  readonly remaining?: string;
}

export interface CostYear {
  readonly year?: number;
  readonly sum: CostSum;
  readonly months: readonly { readonly month: number; readonly sum: CostSum }[];
}

export interface CostBusiness {
  readonly name?: string;
  readonly sum: CostSum;
}

export interface CostEntry {
  readonly date?: string;
  readonly businessName?: string;
  readonly statusLabel?: string;
  readonly amount?: string;
  readonly remaining?: string;
  readonly items: readonly string[];
}

/** What a vehicle has cost its owner. */
export interface CostReport {
  readonly totals: CostSum;
  readonly years: readonly CostYear[];
  readonly businesses: readonly CostBusiness[];
  readonly entries: readonly CostEntry[];
  readonly staleCount: number;
  readonly unassignedCount: number;
  readonly note?: string;
}

/**
 * The figures lie directly on the row, beside its year, month or name, so callers pass the whole
 * row. Without an object the counts are 0 and the amounts undefined.
 */
const costSum = (json: JsonObject | undefined): CostSum => ({
  count: onlyInteger(json?.count) ?? 0,
  withoutAmount: onlyInteger(json?.without_amount) ?? 0,
  amount: trimmed(json?.amount),
  paid: trimmed(json?.paid),
  remaining: trimmed(json?.remaining),
});

/**
 * A month that is missing or unreadable becomes 0 and fails the range check like 13 does; listOf
 * then drops the undefined result.
 */
function monthOf(value: unknown) {
  const json = onlyObject(value);
  const month = onlyInteger(json?.month) ?? 0;
  return month >= 1 && month <= 12 ? { month, sum: costSum(json) } : undefined;
}

export const CostReport = {
  fromJson(value: unknown): CostReport {
    const json = onlyObject(value);
    return {
      totals: costSum(onlyObject(json?.totals)),
      years: listOf(json?.years, onlyObject).map((year) => ({
        year: onlyInteger(year.year),
        sum: costSum(year),
        months: listOf(year.months, monthOf),
      })),
      businesses: listOf(json?.businesses, onlyObject).map((row) => ({ name: trimmed(row.name), sum: costSum(row) })),
      entries: listOf(json?.entries, onlyObject).map((entry) => ({
        date: trimmed(entry.date),
        businessName: trimmed(entry.business_name),
        statusLabel: trimmed(entry.status_label),
        amount: trimmed(entry.amount),
        remaining: trimmed(entry.remaining),
        items: listOf(entry.items, trimmed),
      })),
      staleCount: onlyInteger(json?.stale_count) ?? 0,
      unassignedCount: onlyInteger(json?.unassigned_count) ?? 0,
      note: trimmed(json?.note),
    };
  },
};

/**
 * Anchored at both ends, so a full address, a query string or a token of 63 characters is refused.
 */
const PRINT_PATH = /^\/public\/service-book-print\/[A-Za-z0-9]{64}$/;

/** Of the page that shows the vehicle's history on paper. */
export function printPathFrom(body: unknown): string | undefined {
  const path = onlyObject(onlyObject(body)?.data)?.path;
  return typeof path === 'string' && PRINT_PATH.test(path) ? path : undefined;
}
