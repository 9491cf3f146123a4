import { tellWorkshop } from './inboxes.ts';
import type { CustomerQuoteRow } from './seeds/customerQuotes.ts';
import type { QuoteRequestRow } from './seeds/quoteRequests.ts';
import type { World } from './world.ts';

/** What an offer of the demo workshop is while it counts. */
export const STANDING = ['submitted', 'revised', 'accepted'];

/** A vehicle owner's request as the demo workshop has it. */
export const requestFrom = ({ quoteRequests }: World, { id }: CustomerQuoteRow): QuoteRequestRow | undefined =>
  quoteRequests.find(({ customer_quote_id }) => customer_quote_id === id);

/** The customer goes another way. */
export function lose(world: World, request: QuoteRequestRow, outcome: 'not_selected' | 'cancelled'): void {
  const { id, business_id, offer } = request;
  const event = outcome === 'cancelled' ? 'quote_request_cancelled' : 'quote_offer_not_selected';
  request.outcome = outcome;
  if (!offer || !STANDING.includes(offer.status)) return;
  offer.status = 'rejected';
  offer.rejected_reason = outcome === 'cancelled' ? 'request_cancelled' : outcome;
  tellWorkshop(world, business_id, event, `/quote-requests/${id}`);
}

/** The customer does not want offers any more. */
export function withdraw(world: World, quote: CustomerQuoteRow): void {
  const request = requestFrom(world, quote);
  quote.status = 'cancelled';
  if (request && !request.outcome) lose(world, request, 'cancelled');
}
