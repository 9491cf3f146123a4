/*
 * Builds the summary of unpaid orders and payment links from one server object. The plain figures
 * are read at once, while the overdue orders go through an awaited loop, which makes the reader
 * asynchronous. Both parts are then merged into one record.
 */
import { bitByBit } from '~/core/utils/bitByBit';
import { decimal, integer, type JsonObject, onlyObject, sentObjects } from '~/core/utils/json';
import { CollectionBucket } from './CollectionBucket';
import { OverdueOrderSummary } from './OverdueOrderSummary';

/** What customers owe the workshop. */
export interface CollectionsDashboard {
  readonly dueToday: CollectionBucket;
  readonly dueThisWeek: CollectionBucket;
  readonly overdue: CollectionBucket;
  readonly overdueOrders: readonly OverdueOrderSummary[];
  readonly openAccountCount: number;
  /** In lira. */
  readonly outstandingTotal: number;
  readonly paymentLinksAwaiting: number;
  readonly paymentLinksExpired: number;
}

/**
 * Run on an empty object it gives zero everywhere, which is how `empty` is made.
 */
function figuresIn(json: JsonObject): Omit<CollectionsDashboard, 'overdueOrders'> {
  const links = onlyObject(json.payment_links);
  return {
    dueToday: CollectionBucket.from(json.due_today),
    dueThisWeek: CollectionBucket.from(json.due_this_week),
    overdue: CollectionBucket.from(json.overdue),
    openAccountCount: integer(json.open_account_count) ?? 0,
    outstandingTotal: decimal(json.outstanding_total) ?? 0,
    paymentLinksAwaiting: integer(links?.awaiting) ?? 0,
    paymentLinksExpired: integer(links?.expired) ?? 0,
  };
}

export const CollectionsDashboard = {
  empty: { ...figuresIn({}), overdueOrders: [] } as CollectionsDashboard,

  async fromJson(json: JsonObject): Promise<CollectionsDashboard> {
    const overdueOrders: OverdueOrderSummary[] = [];
    // json.overdue serves twice: its count and total become the bucket, its orders the list.
    // Without the await, the record could be returned before the list is full.
    await bitByBit(sentObjects(onlyObject(json.overdue)?.orders), (order) => {
      overdueOrders.push(OverdueOrderSummary.fromJson(order));
    });
    return { ...figuresIn(json), overdueOrders };
  },
};
