/*
 * Returns a function that opens the offer sheet and sends what the member enters. The offer is
 * kept in a ref from just before sending until it is saved, so a failed one can fill the form next
 * time.
 */
import { useRef } from 'react';
import { keyOf } from '~/core/container/keyOf';
import { useAppContext } from '~/core/router';
import { showAppSheet } from '~/core/widgets/showAppSheet';
import { showSuccessFlash } from '~/core/widgets/showSuccessFlash';
import type { JobPoolLead } from '~/domain/entities/JobPoolLead';
import type { JobPoolOfferInput } from '~/domain/entities/JobPoolOfferInput';
import { reviseSeenOffer } from '../seenOffer';
import { revisionOf } from '../typedOffer';
import { JobPoolOfferForm } from './JobPoolOfferForm';
import { type LeadSteps, stepFailure } from './useLeadSteps';

/** Has an offer written, or the workshop's own one revised, and sends it. */
export function useOfferForm({ id, title, myOffer }: JobPoolLead, { take }: LeadSteps) {
  const context = useAppContext();
  /** What did not get through is not typed again, unless another offer stands by now. */
  const unsent = useRef<{ offer: JobPoolOfferInput; over: string }>(undefined);
  return async () => {
    // Marks which offer stood when the form was opened. Having none is a state of its own, so a
    // failed first offer comes back only while there still is none.
    const standing = keyOf(myOffer);
    // If an offer of 1500 fails and a colleague's offer arrives meanwhile, the marks differ and
    // the form starts from the colleague's.
    const typed = unsent.current?.over === standing ? unsent.current.offer : undefined;
    const form = (
      <JobPoolOfferForm start={typed ?? (myOffer && revisionOf(myOffer))} isRevision={myOffer !== undefined} />
    );
    const offer = await showAppSheet<JobPoolOfferInput>(context, form);
    if (!offer || !context.mounted) return;
    // Must come before take, or a failure would leave nothing to restore.
    unsent.current = { offer, over: standing };
    const done = myOffer ? 'Teklifiniz güncellendi.' : 'Teklifiniz gönderildi.';
    // A revision first compares the offer on the server with myOffer, while a first offer has
    // nothing to compare.
    take((pool) => (myOffer ? reviseSeenOffer(pool, id, myOffer, offer) : pool.submitOffer(id, offer)), {
      done,
      onSaved: () => {
        unsent.current = undefined;
        void showSuccessFlash(context, done);
      },
      failed: stepFailure,
      about: `"${title}" için teklifiniz:`,
    });
  };
}
