/*
 * Reads a workshop's offer from JSON and sums up its price in words. `tryParse` needs an id and
 * fills in a status and an offer type where none came; the type then decides which price fields
 * `priceSummary` looks at. Missing prices stay undefined rather than 0, because the summary shows
 * a dash for one and "₺0" for the other.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import { filledText, moment, onlyFlag, onlyInteger, onlyNumber, onlyObject, onlyText } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { openVocabulary } from '~/domain/enums/openVocabulary';
import { JobPoolAvailability } from './JobPoolAvailability';
import { JobPoolVerification } from './JobPoolVerification';

/** A workshop's offer to do the job of a lead. Prices are in lira. */
export interface JobPoolOffer {
  readonly id: string;
  /**
   * "submitted" when the server sends none, so such an offer is active for `isActive`.
   */
  readonly status: string;
  /** One of `jobPoolOfferTypes`, or one that the app does not know yet. */
  readonly offerType: string;
  /**
   * Read for every type except "range" and "onsite_assessment", including types the app does not
   * know.
   */
  readonly price?: number;
  /**
   * Used with `priceMax` for a "range"; the summary needs both ends.
   */
  readonly priceMin?: number;
  readonly priceMax?: number;
  /**
   * Undefined means that the offer does not say, which differs from false.
   */
  readonly partsIncluded?: boolean;
  readonly taxStatus?: string;
  readonly estimatedDays?: number;
  readonly warrantyDays?: number;
  readonly message?: string;
  readonly businessName?: string;
  readonly submittedAt?: Moment;
  readonly businessAvailability?: JobPoolAvailability;
  readonly businessVerification?: JobPoolVerification;
}

export const jobPoolOfferTypes = {
  fixed: 'Sabit fiyat',
  starting: 'Başlangıç fiyatı',
  range: 'Fiyat aralığı',
  onsite_assessment: 'Yerinde görmem gerekiyor',
};

const typeLabel = openVocabulary(jobPoolOfferTypes);

const statusLabel = openVocabulary({
  draft: 'Taslak',
  submitted: 'Gönderildi',
  revised: 'Revize Edildi',
  accepted: 'Kabul Edildi',
  rejected: 'Reddedildi',
  withdrawn: 'Geri Çekildi',
  expired: 'Süresi Doldu',
});

const NO_PRICE = '—';

export const JobPoolOffer = {
  tryParse(value: unknown): JobPoolOffer | undefined {
    const json = onlyObject(value) ?? {};
    const id = filledText(json.id);
    // The one field an offer can't do without; a lead's list of offers drops those that lack it.
    if (id === undefined) return undefined;
    return {
      id,
      status: onlyText(json.status) ?? 'submitted',
      offerType: onlyText(json.offer_type) ?? 'fixed',
      price: onlyNumber(json.price),
      priceMin: onlyNumber(json.price_min),
      priceMax: onlyNumber(json.price_max),
      partsIncluded: onlyFlag(json.parts_included),
      taxStatus: onlyText(json.tax_status),
      estimatedDays: onlyInteger(json.estimated_days),
      warrantyDays: onlyInteger(json.warranty_days),
      message: onlyText(json.message),
      businessName: onlyText(json.business_name),
      submittedAt: moment(json.submitted_at),
      businessAvailability: JobPoolAvailability.tryParse(json.business_availability),
      businessVerification: JobPoolVerification.tryParse(json.business_verification),
    };
  },

  // Accepted, rejected, withdrawn and expired offers, drafts and unknown statuses are not active.
  isActive: ({ status }: JobPoolOffer): boolean => status === 'submitted' || status === 'revised',

  statusTr: ({ status }: JobPoolOffer): string => statusLabel(status),

  offerTypeTr: ({ offerType }: JobPoolOffer): string => typeLabel(offerType),

  /** "₺1.500", "₺1.500–₺2.000", "₺1.500 başlangıç" */
  priceSummary({ offerType, price, priceMin, priceMax }: JobPoolOffer): string {
    // Checked first, so a price that came along is ignored: with a price of 5 the words are still
    // "Yerinde görülecek".
    if (offerType === 'onsite_assessment') return 'Yerinde görülecek';
    if (offerType === 'range') {
      // Half a range is not shown as a single price: a minimum of 1500 without a maximum gives
      // "—".
      if (priceMin === undefined || priceMax === undefined) return NO_PRICE;
      return `${FormatUtils.tl(priceMin)}–${FormatUtils.tl(priceMax)}`;
    }
    // Compared with undefined, not tested for truth, so that a price of 0 is shown as "₺0".
    if (price === undefined) return NO_PRICE;
    return offerType === 'starting' ? `${FormatUtils.tl(price)} başlangıç` : FormatUtils.tl(price);
  },
};
