/*
 * Fits the general offer form to a lead of the job pool by giving it the form, the tile, the texts
 * and the place where the own offer is kept. Saving goes through take of useLeadSteps, so offers
 * share its saving state and its failure message.
 */
import { useContainer } from '~/core/container';
import type { JobPoolLead } from '~/domain/entities/JobPoolLead';
import { useOfferForm } from '~/features/offers/useOfferForm';
import { ownPoolOfferProvider } from '../ownPoolOfferProvider';
import { JobPoolOfferForm } from './JobPoolOfferForm';
import { MyOfferTile } from './MyOfferTile';
import type { LeadSteps } from './useLeadSteps';

/** Has an offer written on another workshop's lead, or the own one revised. */
export function useLeadOfferForm({ id, title, myOffer }: JobPoolLead, { take }: LeadSteps) {
  const own = useContainer().read(ownPoolOfferProvider(id));
  return useOfferForm({
    own,
    standing: myOffer,
    // Here newer is placed inside the form as its children, while in show it is an offer.
    form: (newer) => <JobPoolOfferForm revised={myOffer}>{newer}</JobPoolOfferForm>,
    show: (newer) => <MyOfferTile offer={newer} />,
    save: take,
    done: myOffer ? 'Teklifiniz güncellendi.' : 'Teklifiniz gönderildi.',
    about: `"${title}" için teklifiniz:`,
  });
}
