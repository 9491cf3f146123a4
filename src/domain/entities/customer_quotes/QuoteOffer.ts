import { isTrue, listOf, onlyFlag, onlyInteger, onlyNumber, onlyObject, trimmed } from '~/core/utils/json';

/** What a workshop would do the job for, as the vehicle owner sees it. */
export interface QuoteOffer {
  readonly id: number;
  /** In lira with VAT: the price, or the lower end of a range. */
  readonly quotedAmount?: number;
  readonly quotedAmountMax?: number;
  /** Which wording of the offer was seen: the server refuses to accept an older one. */
  readonly version: number;
  readonly partsIncluded?: boolean;
  readonly warrantyDays?: number;
  readonly durationLabel?: string;
  readonly note?: string;
  readonly selectable: boolean;
  /** In what it beats the others: "price", "duration", "rating". */
  readonly best: readonly string[];
  readonly businessName?: string;
  readonly businessDistrict?: string;
  readonly ratingAvg?: number;
  readonly reviewCount: number;
}

export const QuoteOffer = {
  fromJson(value: unknown): QuoteOffer | undefined {
    const json = onlyObject(value);
    const id = onlyInteger(json?.id);
    if (!json || id === undefined) return undefined;
    const business = onlyObject(json.business);
    return {
      id,
      quotedAmount: onlyNumber(json.quoted_amount),
      quotedAmountMax: onlyNumber(json.quoted_amount_max),
      version: onlyInteger(json.version) ?? 0,
      partsIncluded: onlyFlag(json.parts_included),
      warrantyDays: onlyInteger(json.warranty_days),
      durationLabel: trimmed(onlyObject(json.duration)?.label),
      note: trimmed(json.note),
      selectable: isTrue(json.selectable),
      best: listOf(json.best, trimmed),
      businessName: trimmed(business?.name),
      businessDistrict: trimmed(business?.district),
      ratingAvg: onlyNumber(business?.rating_avg),
      reviewCount: onlyInteger(business?.review_count) ?? 0,
    };
  },
};

const priceOf = ({ quotedAmount, quotedAmountMax }: QuoteOffer) =>
  quotedAmountMax ?? quotedAmount ?? Number.POSITIVE_INFINITY;

/** The cheapest first; a range counts by its upper end, and who names no price comes last. */
export const quoteOffersByPrice = (offers: readonly QuoteOffer[]): QuoteOffer[] =>
  offers.toSorted((a, b) => (priceOf(a) === priceOf(b) ? 0 : priceOf(a) - priceOf(b)));
