import type { QuoteBusinessState } from '~/domain/enums/QuoteBusinessState';

interface Known {
  /** Of the workshop's own offer, like `rejectedReason`. */
  readonly offerStatus?: string;
  readonly rejectedReason?: string;
  /** Of the request, as the server names it. */
  readonly state?: string;
  readonly offersCloseAt?: Temporal.Instant;
  readonly openEnded?: boolean;
  /** The customer's name and number are open to the workshop. */
  readonly hasContact?: boolean;
}

/** What has become of the workshop's offer says more than the state of the request. */
const BY_OFFER = new Map<string, QuoteBusinessState>([
  ['accepted', 'won'],
  ['submitted', 'offered'],
  ['revised', 'offered'],
  ['expired', 'expired'],
]);

const BY_REQUEST = new Map<string, QuoteBusinessState>([
  ['won', 'won'],
  ['accepted', 'won'],
  ['lost', 'lost'],
  ['not_selected', 'lost'],
  ['cancelled', 'cancelled'],
  ['expired', 'expired'],
  ['dismissed', 'dismissed'],
  ['offered', 'offered'],
  ['withdrawn', 'withdrawn'],
]);

export const isAhead = (time: Temporal.Instant, now: Temporal.Instant): boolean =>
  Temporal.Instant.compare(now, time) < 0;

/** How a request stands for the workshop. */
export function resolveQuoteState(known: Known, now: Temporal.Instant): QuoteBusinessState {
  const { offerStatus = '', rejectedReason, state = '', offersCloseAt, openEnded, hasContact } = known;
  if (hasContact) return 'won';
  if (offerStatus === 'rejected') {
    const isCancelled = rejectedReason ? rejectedReason === 'request_cancelled' : state === 'cancelled';
    return isCancelled ? 'cancelled' : 'lost';
  }
  const decided = BY_OFFER.get(offerStatus) ?? BY_REQUEST.get(state);
  if (decided) return decided;
  if (offerStatus === 'withdrawn') {
    return openEnded || (offersCloseAt && isAhead(offersCloseAt, now)) ? 'fresh' : 'withdrawn';
  }
  return state === 'closed' || (offersCloseAt && !isAhead(offersCloseAt, now)) ? 'closed' : 'fresh';
}
