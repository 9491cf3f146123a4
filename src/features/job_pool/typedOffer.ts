/*
 * Turns an offer into the text of its form and that text back into an offer to send. Numbers stay
 * as typed until readOffer parses them, and it returns either the offer or a message for the
 * member.
 */
import type { JobPoolOffer } from '~/domain/entities/JobPoolOffer';
import type { JobPoolOfferInput } from '~/domain/entities/JobPoolOfferInput';
import { numbers } from '~/ui/form/numbers';

/** An offer as it stands in its form. */
export interface TypedOffer {
  readonly offerType: string;
  readonly price: string;
  readonly priceMin: string;
  readonly priceMax: string;
  readonly partsIncluded?: boolean;
  readonly taxStatus?: string;
  readonly estimatedDays: string;
  readonly warrantyDays: string;
  /**
   * Starts blank even for a revision, unlike the other day fields.
   */
  readonly validDays: string;
  readonly message: string;
}

/**
 * Holds one or the other, so a caller can test for fault before using the offer.
 */
type Reading = { readonly offer: JobPoolOfferInput } | { readonly fault: string };

/**
 * A missing price gives a blank field, and 1234.56 gives '1235'.
 */
const wholeLira = (price: number | undefined) => (price === undefined ? '' : String(Math.round(price)));

/** What the form begins with: nothing, or the offer that is revised. */
export const typedOffer = (revised?: JobPoolOffer): TypedOffer => ({
  offerType: revised?.offerType ?? 'fixed',
  price: wholeLira(revised?.price),
  priceMin: wholeLira(revised?.priceMin),
  priceMax: wholeLira(revised?.priceMax),
  partsIncluded: revised?.partsIncluded,
  taxStatus: revised?.taxStatus,
  estimatedDays: String(revised?.estimatedDays ?? ''),
  warrantyDays: String(revised?.warrantyDays ?? ''),
  validDays: '',
  message: revised?.message ?? '',
});

/** The prices that the type of offer asks for. Those of another type may stand in the form, but are not part of it. */
function readPrices({ offerType, ...typed }: TypedOffer): Partial<JobPoolOfferInput> | string {
  // A price of '900' left over from another type is dropped here without a fault.
  if (offerType === 'onsite_assessment') return {};
  if (offerType !== 'range') {
    const price = numbers.amount.read(typed.price);
    return price === undefined ? 'Bu teklif tipinde fiyat zorunludur.' : { price };
  }
  const [priceMin, priceMax] = [numbers.amount.read(typed.priceMin), numbers.amount.read(typed.priceMax)];
  // Both ends must be readable and the lower one strictly smaller: 500 to 1000 passes, 500 to 500
  // does not.
  const isRange = priceMin !== undefined && priceMax !== undefined && priceMin < priceMax;
  return isRange ? { priceMin, priceMax } : 'Aralık için alt ve üst fiyat girin (alt < üst).';
}

export function readOffer(typed: TypedOffer): Reading {
  const prices = readPrices(typed);
  // A string from readPrices is always a fault, as the prices themselves come in an object.
  if (typeof prices === 'string') return { fault: prices };
  const { offerType, partsIncluded, taxStatus, estimatedDays, warrantyDays, validDays, message } = typed;
  // Day fields raise no fault: ' 2 ' becomes 2, while '1.5' becomes undefined and is left out of
  // the offer.
  const offer = {
    offerType,
    ...prices,
    partsIncluded,
    taxStatus,
    estimatedDays: numbers.whole.read(estimatedDays),
    warrantyDays: numbers.whole.read(warrantyDays),
    validDays: numbers.whole.read(validDays),
    message: message.trim(),
  };
  return { offer };
}
