/*
 * Ties the workshop's own offer on a quote request to the general `ownOffers` mechanism by telling
 * it how to find, compare, submit and revise one.
 */
import { keyOf } from '~/core/container/keyOf';
import { quoteRequestRepositoryProvider } from '~/data/providers/quoteRequestRepositoryProvider';
import { QuoteOffer } from '~/domain/entities/quote_center/QuoteOffer';
import { QuoteOfferInput } from '~/domain/entities/quote_center/QuoteOfferInput';
import { ownOffers } from '~/features/offers/ownOffers';

/**
 * An absent note equals an empty one, and absent `partsIncluded` equals false. Without these
 * defaults a stored offer and the same offer from the form could get different keys.
 */
const termsOf = ({ note = '', partsIncluded = false, ...offer }: QuoteOffer | QuoteOfferInput) =>
  keyOf(QuoteOfferInput.toJson({ ...offer, note, partsIncluded }));

/** The workshop's offer on a customer's request, by the request's id. */
export const ownQuoteOfferProvider = ownOffers(
  'ownQuoteOffer',
  quoteRequestRepositoryProvider,
  (quotes, requestId) => ({
    find: async () => (await quotes.detail(requestId)).myOffer,
    isActive: QuoteOffer.isActive,
    termsOf,
    // The same `key` gives the same prefixed string here and in `revise`.
    submit: (offer: QuoteOfferInput, key) => quotes.submitOffer(requestId, offer, `mob-${key}`),
    revise: (offer: QuoteOfferInput, key) => quotes.reviseOffer(requestId, offer, `mob-${key}`),
  }),
);
