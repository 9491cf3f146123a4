import { family, type Provider, provider } from '~/core/container';
import { keyOf } from '~/core/container/keyOf';
import { quoteRequestRepositoryProvider } from '~/data/providers/quoteRequestRepositoryProvider';
import { QuoteOffer } from '~/domain/entities/quote_center/QuoteOffer';
import { QuoteOfferInput } from '~/domain/entities/quote_center/QuoteOfferInput';
import { memberProvider } from '~/features/auth/authControllerProvider';
import { OwnOffer } from '~/features/offers/OwnOffer';

const termsOf = ({ note = '', partsIncluded = false, ...offer }: QuoteOffer | QuoteOfferInput) =>
  keyOf(QuoteOfferInput.toJson({ ...offer, note, partsIncluded }));

/** The workshop's offer on a customer's request, by the request's id. */
export const ownQuoteOfferProvider: (requestId: string) => Provider<OwnOffer<QuoteOffer, QuoteOfferInput>> = family(
  (requestId) =>
    provider(
      (ref) => {
        ref.watch(memberProvider);
        const quotes = ref.watch(quoteRequestRepositoryProvider);
        return new OwnOffer<QuoteOffer, QuoteOfferInput>({
          find: async () => (await quotes.detail(requestId)).myOffer,
          isActive: QuoteOffer.isActive,
          termsOf,
          submit: (offer, key) => quotes.submitOffer(requestId, offer, `mob-${key}`),
          revise: (offer, key) => quotes.reviseOffer(requestId, offer, `mob-${key}`),
        });
      },
      { name: 'ownQuoteOffer' },
    ),
);
