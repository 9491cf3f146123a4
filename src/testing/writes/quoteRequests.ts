/*
 * Lists calls to the quote request repository under the names of its methods, grouped by the kind
 * of write. All entries but `unblockCustomer` go through `to`, which picks the first matching
 * request in the world and hands its id to the call. The conditions at the top decide which state
 * a request must be in, so the world needs a row for each of them. When nothing matches, reading
 * `id` throws before a call is made.
 */
import { ApiQuoteRequestRepository } from '~/data/api/ApiQuoteRequestRepository';
import type { QuoteRequestRow } from '../../../backend/seeds/quoteRequests';
import type { World } from '../../../backend/world';
import type { Write, Writes } from './Writes';

const quotes = new ApiQuoteRequestRepository();
/**
 * Shared by `submitOffer` and `reviseOffer`. The slot is worked out once, when the module loads,
 * as 20 hours from then.
 */
const offer = {
  offerType: 'fixed',
  quotedAmount: 900,
  durationValue: 3,
  durationUnit: 'hour',
  slotAt: Temporal.Now.instant().add({ hours: 20 }),
  partsIncluded: true,
  note: '',
};

/** Does it to the first request that is like this. */
const to =
  (isLike: (request: QuoteRequestRow) => unknown, write: (id: string, world: World) => Promise<unknown>): Write =>
  (world) =>
    write(String(world.quoteRequests.find(isLike)!.id), world);

/**
 * The row's `offer` is renamed, as this module has an `offer` of its own. A row with `via` 'open'
 * and neither an offer nor a price ask matches.
 */
const isNew = ({ offer: own, via, price_ask }: QuoteRequestRow) => !own && via === 'open' && !price_ask;
/**
 * A row without an offer gives `undefined` for the status and so fails both comparisons.
 */
const isOffered = ({ offer: own, price_ask }: QuoteRequestRow) =>
  (own?.status === 'submitted' || own?.status === 'revised') && !price_ask;
const isAccepted = ({ against_me }: QuoteRequestRow) => against_me;

/**
 * Gives the stored offer a voice note first, so that there is one to delete. The ids are compared
 * as text because `to` has already turned the id into a string.
 */
const deleteNote = (id: string, { quoteRequests }: World) => {
  const row = quoteRequests.find((request) => String(request.id) === id)!;
  row.offer!.media = { kind: 'voice', mime: 'audio/mp4', duration_ms: null };
  return quotes.deleteOfferMedia(id);
};

/**
 * With no blocks, `block` is undefined and no unblocking call goes out.
 */
async function unblock() {
  const [block] = await quotes.customerBlocks();
  return block && quotes.unblockCustomer(block.id);
}

export const writes: Writes = {
  sets: {
    'QuoteRequestRepository.uploadOfferMedia': to(isOffered, (id) =>
      quotes.uploadOfferMedia(id, new Blob(['a']), 'teklif-notu.m4a'),
    ),
  },
  creates: {
    'QuoteRequestRepository.submitOffer': to(isNew, (id) => quotes.submitOffer(id, offer, 'k')),
    'QuoteRequestRepository.reviseOffer': to(isOffered, (id) => quotes.reviseOffer(id, offer, 'k')),
  },
  removes: {
    'QuoteRequestRepository.deleteOfferMedia': to(isOffered, deleteNote),
    'QuoteRequestRepository.unblockCustomer': unblock,
  },
  takes: {
    'QuoteRequestRepository.withdrawOffer': to(isOffered, (id) => quotes.withdrawOffer(id)),
    'QuoteRequestRepository.objectStrike': to(isAccepted, async (id) => {
      // The objection needs the id of the strike, not just that of the request, so the detail is
      // read first.
      const { strikes } = await quotes.detail(id);
      return quotes.objectStrike(id, strikes!.againstMe!.id, 'O gün açıktık, kimse gelmedi.');
    }),
    'QuoteRequestRepository.reportNoShow': to(isAccepted, (id) => quotes.reportNoShow(id)),
    'QuoteRequestRepository.blockCustomer': to(isNew, (id) => quotes.blockCustomer(id)),
    'QuoteRequestRepository.report': to(isNew, (id) => quotes.report(id, 'inappropriate')),
    'QuoteRequestRepository.dismiss': to(isNew, (id) => quotes.dismiss(id, 'busy')),
  },
};
