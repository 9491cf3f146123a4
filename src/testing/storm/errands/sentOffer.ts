/*
 * Sends or revises a quote offer through the app, while a colleague may lower the same offer
 * directly in the simulated records. An entry for the request, kept for the day, joins both sides:
 * it holds the live record, how often that had been written at first, and the prices announced
 * since. play has to fetch the entry before anything is sent, or the count would begin too late.
 * Once a send resolves, the record is compared with what was sent and with what the member has
 * been shown; finish compares counts and prices once more.
 */
import { AppClock } from '~/core/utils/AppClock';
import type { QuoteOffer } from '~/domain/entities/quote_center/QuoteOffer';
import type { QuoteOfferInput } from '~/domain/entities/quote_center/QuoteOfferInput';
import { MOST_QUOTE_REVISIONS, QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { ownQuoteOfferProvider } from '~/features/quotes/ownQuoteOfferProvider';
import { QuoteAccess } from '~/features/quotes/QuoteAccess';
import { mostQuotedAmount, tomorrowAt } from '~/features/quotes/quoteOfferFields';
import { quoteRequestDetailProvider, quoteRequestsProvider } from '~/features/quotes/quoteRequestProviders';
import type { QuoteRequestRow } from '../../../../backend/seeds/quoteRequests';
import type { Day } from '../Day';
import type { Errand } from '../Errand';
import { GaveUp, type Page } from '../Page';
import { perDay } from '../perDay';

/** What the member has offered on a request today; every offer has a price of its own. */
interface Offered {
  readonly row: QuoteRequestRow;
  readonly writesBefore: number;
  readonly prices: Set<number>;
  /** What a colleague has made of it, until the member learns of that. */
  unseen?: number;
}

/** By the ids of the requests. */
const offersOf = perDay(() => new Map<string, Offered>());

/**
 * An offer counts one write for its making and one for each revision: a revised_count of 2 gives
 * 3, no offer gives 0.
 */
const writesOf = ({ offer }: QuoteRequestRow) => (offer ? offer.revised_count + 1 : 0);

/**
 * The first call for a request sets the baseline. Later calls on the same day return the same
 * entry, so prices from earlier visits still count.
 */
function offeredOn(day: Day, requestId: string): Offered {
  const offers = offersOf(day);
  const row = day.world.quoteRequests.find(({ id }) => String(id) === requestId)!;
  const offered = offers.get(requestId) ?? { row, writesBefore: writesOf(row), prices: new Set() };
  offers.set(requestId, offered);
  return offered;
}

/** No offer was written more often than it was meant. */
function check({ ledger }: Day, { row, writesBefore, prices }: Offered): void {
  // Fewer writes than prices are fine, as a price is noted before it is sent and may never arrive.
  // With writesBefore 1, two prices and a revised_count of 3, this is 4 - 1 = 3, more than 2, and
  // is reported.
  const writes = writesOf(row) - writesBefore;
  if (writes > prices.size) ledger.report('doubled', `${prices.size} offers were written ${writes} times`);
  // Without a write since the baseline, the price is an older one that stands in no set, so it is
  // not judged.
  if (writes > 0 && !prices.has(row.offer!.quoted_amount)) {
    ledger.report('mixed', `nobody has offered ${row.offer!.quoted_amount}`);
  }
}

/**
 * Starts from what mostQuotedAmount returns, or from 20,000 if that is null or undefined, and goes
 * down by the day's next number: 7 gives 19,993.
 */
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

/** A colleague goes down with the price, on a phone of his own. */
function reviseElsewhere({ day }: Page, offered: Offered): void {
  const { offer, id } = offered.row;
  const isActive = offer?.status === 'submitted' || offer?.status === 'revised';
  // Of two who write at the same moment, the API keeps the later one.
  if (!isActive || offer.revised_count >= MOST_QUOTE_REVISIONS || day.network.isBusyWith('quoteRequests', id)) return;
  // From 19,993 and a next number of 8 this makes 19,992.92.
  const price = offer.quoted_amount - day.nextNumber() / 100;
  offered.row.offer = { ...offer, quoted_amount: price, revised_count: offer.revised_count + 1 };
  // Counted as meant, or check would take the colleague's write for a doubled one.
  offered.prices.add(price);
  offered.unseen = price;
  day.meet('colleague', `offers ${price} on ${id}`);
}

/**
 * Another price than the colleague's leaves unseen standing, and play reports it after the send.
 */
function learn(offered: Offered, seen: QuoteOffer | undefined): void {
  if (seen?.quotedAmount === offered.unseen) offered.unseen = undefined;
}

/** Answers a customer, or changes an answer that a colleague may be changing, too. */
const errand: Errand = {
  path: '/quote-requests',
  weight: 2,
  async play(page) {
    const { day, context } = page;
    if (!QuoteAccess.canSend(page.read(currentUserProvider), page.read(currentBusinessProvider))) throw new GaveUp();
    const { items } = await page.load(quoteRequestsProvider(day.dice.pick(['newRequests', 'offered'])));
    if (items.length === 0) throw new GaveUp();
    const request = await page.load(quoteRequestDetailProvider(day.dice.pick(items).id));
    let seen = QuoteRequestDetail.activeOffer(request);
    if (!(seen ? QuoteRequestDetail.canReviseOffer(request, AppClock.now()) : request.canOffer)) throw new GaveUp();

    const offered = offeredOn(day, request.id);
    // The entry may hold a colleague's price from an earlier visit, which this load has now shown.
    learn(offered, seen);
    let offer = newOffer(page, request);
    await page.pause(5, 60);
    if (day.dice.chance(0.5)) reviseElsewhere(page, offered);
    await page.save(async () => {
      // Should page.save run this again, the offer mostly keeps its price. The set does not grow
      // then, so a second write of that price shows up in check.
      if (day.dice.chance(0.2)) offer = newOffer(page, request);
      const sent = offer;
      // Noted before sending, since a send that throws may still have written the offer.
      offered.prices.add(sent.quotedAmount!);
      day.note(`offers ${sent.quotedAmount} on ${request.id}`);
      // The callback sets the outer variable, so a further run starts from the newer offer and not
      // from the one first loaded.
      await context.container.read(ownQuoteOfferProvider(request.id)).send(sent, seen, (newer) => {
        seen = newer;
        learn(offered, seen);
      });
      const { quoted_amount } = offered.row.offer!;
      if (quoted_amount !== sent.quotedAmount) {
        day.ledger.report('lost', `the customer has ${quoted_amount}, announced was ${sent.quotedAmount}`);
      }
      if (offered.unseen) day.ledger.report('lost', `nobody saw the ${offered.unseen} that a colleague had offered`);
      check(day, offered);
    });
  },
  async finish(_, day) {
    // Covers the offers whose send threw before the check in play was reached.
    for (const offered of offersOf(day).values()) check(day, offered);
  },
};
export default errand;
