import { family, type Provider, provider } from '~/core/container';
import { sendOnce } from '~/core/data/sendOnce';
import { quoteRequestRepositoryProvider } from '~/data/providers/quoteRequestRepositoryProvider';
import type { QuoteOfferInput } from '~/domain/entities/quote_center/QuoteOfferInput';
import { memberProvider } from '~/features/auth/authControllerProvider';

interface Target {
  readonly requestId: string;
  /** Whether the offer takes the place of one that the customer has. */
  readonly isRevision: boolean;
}

/**
 * Sends an offer to a customer, once: who tries the same offer again after a failure, be it on another page, repeats the
 * first attempt.
 */
export const sendQuoteOfferProvider: (target: Target) => Provider<(offer: QuoteOfferInput) => Promise<void>> = family(
  ({ requestId, isRevision }) =>
    provider(
      (ref) => {
        ref.watch(memberProvider);
        const quotes = ref.watch(quoteRequestRepositoryProvider);
        return sendOnce((offer: QuoteOfferInput, key) =>
          isRevision
            ? quotes.reviseOffer(requestId, offer, `mob-${key}`)
            : quotes.submitOffer(requestId, offer, `mob-${key}`),
        );
      },
      { name: 'sendQuoteOffer' },
    ),
);
