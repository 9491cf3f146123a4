/*
 * Joins the quote offer to the general offer form flow: it supplies the member's own offer, the
 * standing one, the form, the view of the terms and the texts, and passes change on as the way to
 * save.
 */
import { useContainer } from '~/core/container';
import { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { useOfferForm } from '~/features/offers/useOfferForm';
import type { useChange } from '~/ui/saving/useChange';
import { ownQuoteOfferProvider } from '../ownQuoteOfferProvider';
import { QuoteOfferForm } from './QuoteOfferForm';
import { QuoteOfferTerms } from './QuoteOfferTerms';

/** Answers the request with an offer, or changes the one that the customer has. */
export function useQuoteOfferForm(request: QuoteRequestDetail, { change }: ReturnType<typeof useChange>) {
  const own = useContainer().read(ownQuoteOfferProvider(request.id));
  // This is the offer as the request on the screen knows it, and it also picks the wording between
  // sent and updated.
  const standing = QuoteRequestDetail.activeOffer(request);
  return useOfferForm({
    own,
    standing,
    form: (newer) => <QuoteOfferForm request={request}>{newer}</QuoteOfferForm>,
    show: (newer) => <QuoteOfferTerms request={request} offer={newer} />,
    save: change,
    done: standing
      ? 'Teklifiniz güncellendi.'
      : 'Teklifiniz iletildi. Size ayrılan süre bitene kadar düzenleyebilir ya da geri çekebilirsiniz.',
    about: `${request.reference} teklifiniz:`,
  });
}
