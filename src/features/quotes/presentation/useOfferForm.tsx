/*
 * Returns a function that opens the offer form in a sheet and sends what comes back through the
 * caller's change. Whether an offer already stands decides both the form's mode and the message
 * shown after saving.
 */
import type { useChange } from '~/core/data/useChange';
import { useAppContext } from '~/core/router';
import { showAppSheet } from '~/core/widgets/showAppSheet';
import { showSuccessFlash } from '~/core/widgets/showSuccessFlash';
import type { QuoteOfferInput } from '~/domain/entities/quote_center/QuoteOfferInput';
import type { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { sendQuoteOffer, standingOffer, unsentQuoteOffer } from '../unsentQuoteOffers';
import { QuoteOfferForm } from './QuoteOfferForm';

/** Has an offer written, or the standing one changed, and sends it. */
export function useOfferForm(request: QuoteRequestDetail, { change }: ReturnType<typeof useChange>) {
  const context = useAppContext();
  const { container } = context;
  return async () => {
    const revised = standingOffer(request);
    // An offer that was written but not sent comes before the standing one, so the member finds
    // their own text again. The form still counts as a revision whenever an offer stands.
    const start = unsentQuoteOffer(container, request) ?? revised;
    const form = <QuoteOfferForm request={request} start={start} isRevision={revised !== undefined} />;
    const offer = await showAppSheet<QuoteOfferInput>(context, form);
    // Nothing is sent when the sheet was closed without an offer or the screen has gone meanwhile.
    if (!offer || !context.mounted) return;
    const done = revised
      ? 'Teklifiniz güncellendi.'
      : 'Teklifiniz iletildi. Size ayrılan süre bitene kadar düzenleyebilir ya da geri çekebilirsiniz.';
    change(() => sendQuoteOffer(container, request, offer), {
      done,
      onSaved: () => void showSuccessFlash(context, done),
      about: `${request.reference} teklifiniz:`,
    });
  };
}
