import { family, type Provider, provider } from '~/core/container';
import { jobPoolRepositoryProvider } from '~/data/providers/jobPoolRepositoryProvider';
import { JobPoolOffer } from '~/domain/entities/JobPoolOffer';
import type { JobPoolOfferInput } from '~/domain/entities/JobPoolOfferInput';
import { memberProvider } from '~/features/auth/authControllerProvider';
import { OwnOffer } from '~/features/offers/OwnOffer';
import { poolOfferTerms } from './poolOfferTerms';

/** The workshop's offer on another one's lead, by the lead's id. */
export const ownPoolOfferProvider: (leadId: string) => Provider<OwnOffer<JobPoolOffer, JobPoolOfferInput>> = family(
  (leadId) =>
    provider(
      (ref) => {
        ref.watch(memberProvider);
        const pool = ref.watch(jobPoolRepositoryProvider);
        return new OwnOffer<JobPoolOffer, JobPoolOfferInput>({
          find: async () => (await pool.leadDetail(leadId)).myOffer,
          isActive: JobPoolOffer.isActive,
          termsOf: poolOfferTerms,
          submit: (offer) => pool.submitOffer(leadId, offer),
          revise: (offer) => pool.reviseOffer(leadId, offer),
        });
      },
      { name: 'ownPoolOffer' },
    ),
);
