import { type Container, provider } from '~/core/container';
import { keyOf } from '~/core/container/keyOf';
import { QuoteOffer } from '~/domain/entities/quote_center/QuoteOffer';
import type { QuoteOfferInput } from '~/domain/entities/quote_center/QuoteOfferInput';
import type { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { memberProvider } from '~/features/auth/authControllerProvider';
import { sendQuoteOfferProvider } from './sendQuoteOfferProvider';

interface Unsent {
  readonly offer: QuoteOfferInput;
  /** The offer that the customer had then. */
  readonly inPlaceOf: string;
  readonly attempt: Promise<void>;
}

/** By request, what was written and has not reached the customer. */
const unsentQuoteOffersProvider = provider(
  (ref) => {
    ref.watch(memberProvider);
    return new Map<string, Unsent>();
  },
  { name: 'unsentQuoteOffers' },
);

/** The offer that the customer can take, and that the next one replaces. */
export const standingOffer = ({ myOffer }: QuoteRequestDetail): QuoteOffer | undefined =>
  myOffer && QuoteOffer.isActive(myOffer) ? myOffer : undefined;

/** Sends the offer. Until it is certain that it has arrived, `unsentQuoteOffer` has it. */
export async function sendQuoteOffer(
  container: Container,
  request: QuoteRequestDetail,
  offer: QuoteOfferInput,
): Promise<void> {
  const { id: requestId, myOffer } = request;
  const unsent = container.read(unsentQuoteOffersProvider);
  const send = container.read(sendQuoteOfferProvider({ requestId, isRevision: standingOffer(request) !== undefined }));
  // An earlier one that is still on its way would otherwise put its price in the place of this one's.
  const former = unsent.get(requestId)?.attempt.catch(() => {}) ?? Promise.resolve();
  const own: Unsent = { offer, inPlaceOf: keyOf(myOffer), attempt: former.then(() => send(offer)) };
  unsent.set(requestId, own);
  await own.attempt;
  if (unsent.get(requestId) === own) unsent.delete(requestId);
}

/** What to go on with. None once the customer has another offer than when it was written: that one counts then. */
export function unsentQuoteOffer(
  container: Container,
  { id, myOffer }: QuoteRequestDetail,
): QuoteOfferInput | undefined {
  const unsent = container.read(unsentQuoteOffersProvider).get(id);
  return unsent?.inPlaceOf === keyOf(myOffer) ? unsent.offer : undefined;
}
