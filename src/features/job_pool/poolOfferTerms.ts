import { keyOf } from '~/core/container/keyOf';
import type { JobPoolOffer } from '~/domain/entities/JobPoolOffer';
import { JobPoolOfferInput } from '~/domain/entities/JobPoolOfferInput';

/** All that an offer says to who reads it: nobody is told how long it is valid. */
export const poolOfferTerms = ({ message = '', ...offer }: JobPoolOffer | JobPoolOfferInput): string =>
  keyOf(JobPoolOfferInput.toJson({ ...offer, message, validDays: undefined }));
