import type { QuoteOfferInput } from '~/domain/entities/quote_center/QuoteOfferInput';
import { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { quoteRequestDetailProvider, quoteRequestsProvider } from '~/features/providers/quotes';
import { QuoteAccess } from '~/features/quotes/QuoteAccess';
import { mostQuotedAmount, tomorrowAt } from '~/features/quotes/quoteOfferFields';
import { sendQuoteOffer, standingOffer, unsentQuoteOffer } from '~/features/quotes/unsentQuoteOffers';
import type { QuoteRequestRow } from '../../../../backend/seeds/quoteRequests';
import type { Day } from '../Day';
import type { Errand } from '../Errand';
import { GaveUp, type Page } from '../Page';

/** What the member has offered on a request today; every offer has a price of its own. */
interface Offered {
  readonly row: QuoteRequestRow;
  readonly writesBefore: number;
  readonly prices: Set<number>;
}

const days = new WeakMap<Day, Map<string, Offered>>();

const writesOf = ({ offer }: QuoteRequestRow) => (offer ? offer.revised_count + 1 : 0);

function offeredOn(day: Day, requestId: string): Offered {
  const requests = days.get(day) ?? new Map<string, Offered>();
  days.set(day, requests);
  const row = day.world.quoteRequests.find(({ id }) => String(id) === requestId)!;
  const offered = requests.get(requestId) ?? { row, writesBefore: writesOf(row), prices: new Set() };
  requests.set(requestId, offered);
  return offered;
}

/** No offer was written more often than it was meant. */
function check({ ledger }: Day, { row, writesBefore, prices }: Offered): void {
  const writes = writesOf(row) - writesBefore;
  if (writes > prices.size) ledger.report('doubled', `${prices.size} offers were written ${writes} times`);
  if (writes > 0 && !prices.has(row.offer!.quoted_amount)) {
    ledger.report('mixed', `nobody has offered ${row.offer!.quoted_amount}`);
  }
}

function newOffer({ day }: Page, request: QuoteRequestDetail): QuoteOfferInput {
  return {
    offerType: 'fixed',
    quotedAmount: (mostQuotedAmount(request) ?? 20_000) - day.nextNumber(),
    durationValue: 1,
    durationUnit: 'day',
    slotAt: tomorrowAt(9),
    partsIncluded: true,
    note: '',
    dotMinYear: request.dotCommitment && 2025,
  };
}

/** Answers a customer, or goes on with an answer of which nobody knows whether it has arrived. */
const errand: Errand = {
  path: '/quote-requests',
  weight: 2,
  async play(page) {
    const { day, context } = page;
    if (!QuoteAccess.canSend(page.read(currentUserProvider), page.read(currentBusinessProvider))) throw new GaveUp();
    const { items } = await page.load(quoteRequestsProvider(day.dice.pick(['newRequests', 'offered'])));
    if (items.length === 0) throw new GaveUp();
    const request = await page.load(quoteRequestDetailProvider(day.dice.pick(items).id));
    if (!(standingOffer(request) ? QuoteRequestDetail.canReviseOffer(request) : request.canOffer)) throw new GaveUp();

    const offered = offeredOn(day, request.id);
    let offer = unsentQuoteOffer(context.container, request) ?? newOffer(page, request);
    await page.pause(5, 60);
    await page.save(async () => {
      if (day.dice.chance(0.2)) offer = newOffer(page, request);
      const sent = offer;
      offered.prices.add(sent.quotedAmount!);
      day.note(`offers ${sent.quotedAmount} on ${request.id}`);
      await sendQuoteOffer(context.container, request, sent);
      const { quoted_amount } = offered.row.offer!;
      if (quoted_amount !== sent.quotedAmount) {
        day.ledger.report('lost', `the customer has ${quoted_amount}, announced was ${sent.quotedAmount}`);
      }
      check(day, offered);
    });
  },
  async finish(_, day) {
    for (const offered of days.get(day)?.values() ?? []) check(day, offered);
  },
};
export default errand;
