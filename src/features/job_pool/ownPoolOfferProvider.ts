/*
 * Tells `ownOffers` how a workshop's offer on a pool lead is found, judged active, turned into
 * terms, sent and revised, with all calls going to the same lead.
 */
import { jobPoolRepositoryProvider } from '~/data/providers/jobPoolRepositoryProvider';
import { JobPoolOffer } from '~/domain/entities/JobPoolOffer';
import { JobPoolOfferInput } from '~/domain/entities/JobPoolOfferInput';
import { ownOffers } from '~/features/offers/ownOffers';

/** The workshop's offer on another one's lead, by the lead's id. */
export const ownPoolOfferProvider = ownOffers('ownPoolOffer', jobPoolRepositoryProvider, (pool, leadId) => ({
  // The offer comes as part of the lead's detail, so finding it loads the whole lead.
  find: async () => (await pool.leadDetail(leadId)).myOffer,
  isActive: JobPoolOffer.isActive,
  termsOf: JobPoolOfferInput.termsOf,
  submit: (offer: JobPoolOfferInput) => pool.submitOffer(leadId, offer),
  revise: (offer: JobPoolOfferInput) => pool.reviseOffer(leadId, offer),
}));
