/*
 * Turns one loosely typed inbox row into a typed record and works out how it stands for the
 * workshop. Fields that can't be read fall back to a default or stay undefined; a missing id gives
 * up the row. The state is not stored, because it depends on the time passed in.
 */
import { filledText, integer, listOf, onlyObject } from '~/core/utils/json';
import type { QuoteBusinessState } from '~/domain/enums/QuoteBusinessState';
import { QuotePhoto } from './QuotePhoto';
import { QuoteVehicle } from './QuoteVehicle';
import { quoteChannel } from './quoteChannel';
import { flag, time } from './readers';
import { resolveQuoteState } from './resolveQuoteState';

/** A customer's request as the inbox lists it. */
export interface QuoteRequestSummary {
  readonly id: string;
  readonly via: string;
  readonly state: string;
  readonly tradeLabel?: string;
  readonly city?: string;
  readonly district?: string;
  readonly vehicle: QuoteVehicle;
  readonly plateMasked?: string;
  readonly photoCount: number;
  readonly coverPhoto?: QuotePhoto;
  readonly offersCloseAt?: Temporal.Instant;
  readonly myOfferStatus?: string;
  readonly myOfferRejectedReason?: string;
  /** Until when this workshop may offer: the time depends on the account. */
  readonly myDeadlineAt?: Temporal.Instant;
  /** Without any deadline. */
  readonly openEnded: boolean;
}

export const QuoteRequestSummary = {
  ...quoteChannel,

  tryParse(value: unknown): QuoteRequestSummary | undefined {
    const json = onlyObject(value) ?? {};
    const id = filledText(json.id);
    // QuoteRequestPage may use the last row's id as its cursor, so a row without one is useless to
    // it.
    if (id === undefined) return undefined;
    // Read first because both the count and the cover fall back on it: two readable photos without
    // photo_count give 2.
    const photos = listOf(json.photos, QuotePhoto.tryParse);
    const myOffer = onlyObject(json.my_offer) ?? {};
    return {
      id,
      via: filledText(json.via) ?? 'open',
      state: filledText(json.state) ?? 'new',
      tradeLabel: filledText(json.trade_label),
      city: filledText(json.city),
      district: filledText(json.district),
      vehicle: QuoteVehicle.parse(json),
      plateMasked: filledText(json.plate_masked),
      photoCount: integer(json.photo_count) ?? photos.length,
      coverPhoto: QuotePhoto.tryParse(json.cover_photo) ?? photos[0],
      offersCloseAt: time(json.offers_close_at),
      myOfferStatus: filledText(myOffer.status ?? json.my_offer_status),
      myOfferRejectedReason: filledText(myOffer.rejected_reason),
      myDeadlineAt: time(json.my_deadline_at),
      openEnded: flag(json.open_ended) ?? false,
    };
  },

  businessState(request: QuoteRequestSummary, now: Temporal.Instant): QuoteBusinessState {
    // Renamed to the keys resolveQuoteState looks for; the spread supplies state, offersCloseAt
    // and openEnded. No hasContact is passed, so a row is won only through its offer or request
    // state.
    const { myOfferStatus: offerStatus, myOfferRejectedReason: rejectedReason } = request;
    return resolveQuoteState({ ...request, offerStatus, rejectedReason }, now);
  },
};
