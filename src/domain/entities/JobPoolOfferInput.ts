import { keyOf } from '~/core/container/keyOf';
import type { JsonObject } from '~/core/utils/json';
import type { JobPoolOffer } from './JobPoolOffer';

/** An offer on a lead as the workshop has typed it. Prices are in lira. */
export interface JobPoolOfferInput {
  /** One of `jobPoolOfferTypes`. */
  readonly offerType: string;
  readonly price?: number;
  readonly priceMin?: number;
  readonly priceMax?: number;
  readonly partsIncluded?: boolean;
  /** "kdv_dahil" or "kdv_haric". */
  readonly taxStatus?: string;
  readonly estimatedDays?: number;
  readonly warrantyDays?: number;
  readonly validDays?: number;
  readonly message: string;
}

export const JobPoolOfferInput = {
  /** All that an offer says to who reads it, be it sent or typed: nobody is told how long it is valid. */
  termsOf: ({ message = '', ...offer }: JobPoolOffer | JobPoolOfferInput): string =>
    keyOf(JobPoolOfferInput.toJson({ ...offer, message, validDays: undefined })),

  toJson: (offer: JobPoolOfferInput): JsonObject => ({
    offer_type: offer.offerType,
    price: offer.price,
    price_min: offer.priceMin,
    price_max: offer.priceMax,
    parts_included: offer.partsIncluded,
    tax_status: offer.taxStatus,
    estimated_days: offer.estimatedDays,
    warranty_days: offer.warrantyDays,
    valid_days: offer.validDays,
    message: offer.message || undefined,
  }),
};
