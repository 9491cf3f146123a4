import { filledText, integer, type JsonObject, listOf, onlyObject } from '~/core/utils/json';
import type { QuoteBusinessState } from '~/domain/enums/QuoteBusinessState';
import { QuoteContact } from './QuoteContact';
import { QuoteMediaInfo } from './QuoteMediaInfo';
import { QuoteOffer } from './QuoteOffer';
import { QuotePhoto } from './QuotePhoto';
import { QuoteStrikes } from './QuoteStrikes';
import { QuoteVehicle } from './QuoteVehicle';
import { quoteChannel } from './quoteChannel';
import { quoteReferenceFor } from './quoteReference';
import { flag, time } from './readers';
import { isAhead, resolveQuoteState } from './resolveQuoteState';

/** How often an offer may be changed, or given anew after it was taken back. */
export const MOST_QUOTE_REVISIONS = 3;

/** What the customer wants to know of new tyres: their oldest year, or that if the workshop likes. */
type DotCommitment = 'required' | 'optional';

/** A customer's request with everything that the workshop may know of it. */
export interface QuoteRequestDetail {
  readonly id: string;
  /** "İH-00002S" */
  readonly reference: string;
  readonly via: string;
  readonly state: string;
  readonly tradeLabel?: string;
  readonly city?: string;
  readonly district?: string;
  readonly vehicle: QuoteVehicle;
  readonly plateMasked?: string;
  readonly description?: string;
  readonly photos: readonly QuotePhoto[];
  readonly offersCloseAt?: Temporal.Instant;
  readonly canOffer: boolean;
  readonly canDismiss?: boolean;
  readonly canReport?: boolean;
  readonly dismissed: boolean;
  readonly reported: boolean;
  /** Stays when the photos themselves are no longer shown. */
  readonly photoCount: number;
  readonly myOffer?: QuoteOffer;
  readonly contact?: QuoteContact;
  readonly tradeKey?: string;
  /** Until when this workshop may offer: the time depends on the account. */
  readonly myDeadlineAt?: Temporal.Instant;
  /** What the customer answered to the questions of the trade. */
  readonly tradeDetails: readonly (readonly [label: string, value: string])[];
  readonly tenderDurationMinutes?: number;
  readonly deadlinePassed: boolean;
  readonly dotCommitment?: DotCommitment;
  readonly notSelectedReason?: string;
  /** Without any deadline. */
  readonly openEnded: boolean;
  /** The customer wants one price from this workshop, which may only go down with it. */
  readonly priceAsk: boolean;
  readonly video?: QuoteMediaInfo;
  readonly strikes?: QuoteStrikes;
  /** Why no offer can be made, as a code of `quoteOfferBlockerText`. */
  readonly offerBlocker?: string;
}

function tradeDetail(value: unknown): readonly [string, string] | undefined {
  const json: JsonObject = onlyObject(value) ?? {};
  const [label, answer] = [filledText(json.label), filledText(json.value)];
  return label && answer ? [label, answer] : undefined;
}

function dotCommitment(value: unknown): DotCommitment | undefined {
  const sent = filledText(value);
  return sent === 'required' || sent === 'optional' ? sent : undefined;
}

export const QuoteRequestDetail = {
  ...quoteChannel,

  tryParse(value: unknown): QuoteRequestDetail | undefined {
    const json = onlyObject(value) ?? {};
    const id = filledText(json.id);
    if (id === undefined) return undefined;
    const photos = listOf(json.photos, QuotePhoto.tryParse);
    return {
      id,
      reference: filledText(json.reference) ?? quoteReferenceFor(id),
      via: filledText(json.via) ?? 'open',
      state: filledText(json.state) ?? 'new',
      tradeLabel: filledText(json.trade_label),
      city: filledText(json.city),
      district: filledText(json.district),
      vehicle: QuoteVehicle.parse(json),
      plateMasked: filledText(json.plate_masked),
      description: filledText(json.description),
      photos,
      offersCloseAt: time(json.offers_close_at),
      canOffer: flag(json.can_offer) ?? false,
      canDismiss: flag(json.can_dismiss),
      canReport: flag(json.can_report),
      dismissed: flag(json.dismissed) ?? false,
      reported: flag(json.reported) ?? false,
      photoCount: integer(json.photo_count) ?? photos.length,
      myOffer: QuoteOffer.tryParse(json.my_offer),
      contact: QuoteContact.tryParse(json.contact),
      tradeKey: filledText(json.trade_key),
      myDeadlineAt: time(json.my_deadline_at),
      tradeDetails: listOf(json.trade_details, tradeDetail),
      tenderDurationMinutes: integer(json.tender_duration_minutes),
      deadlinePassed: flag(json.deadline_passed) ?? false,
      dotCommitment: dotCommitment(json.dot_commitment),
      notSelectedReason: filledText(json.not_selected_reason),
      openEnded: flag(json.open_ended) ?? false,
      priceAsk: flag(json.price_ask) ?? false,
      video: QuoteMediaInfo.tryParse(json.video),
      strikes: QuoteStrikes.tryParse(json.strikes),
      offerBlocker: filledText(json.offer_blocker),
    };
  },

  businessState(request: QuoteRequestDetail, now: Temporal.Instant): QuoteBusinessState {
    const { myOffer, contact, reported, dismissed } = request;
    const { status: offerStatus, rejectedReason } = myOffer ?? {};
    const state = resolveQuoteState({ ...request, offerStatus, rejectedReason, hasContact: !!contact }, now);
    return reported && !dismissed && (state === 'fresh' || state === 'dismissed') ? 'reported' : state;
  },

  /** Whether anybody may still offer. */
  isWindowOpen: ({ openEnded, offersCloseAt }: QuoteRequestDetail, now: Temporal.Instant): boolean =>
    openEnded || (offersCloseAt !== undefined && isAhead(offersCloseAt, now)),

  /** Until when this workshop may. */
  ownDeadline: ({ myDeadlineAt, offersCloseAt }: QuoteRequestDetail): Temporal.Instant | undefined =>
    myDeadlineAt ?? offersCloseAt,

  /** Whether it still may. */
  isOwnWindowOpen(request: QuoteRequestDetail, now: Temporal.Instant): boolean {
    if (request.deadlinePassed) return false;
    const deadline = QuoteRequestDetail.ownDeadline(request);
    return request.openEnded || (deadline !== undefined && isAhead(deadline, now));
  },

  canDismissNow(request: QuoteRequestDetail, now: Temporal.Instant): boolean {
    const { canDismiss, dismissed, myOffer } = request;
    if (canDismiss !== undefined) return canDismiss;
    if (dismissed || !QuoteRequestDetail.isWindowOpen(request, now)) return false;
    return !myOffer || !(QuoteOffer.isActive(myOffer) || QuoteOffer.isAccepted(myOffer));
  },

  /** The offer that the customer can take, and that the next one replaces. */
  activeOffer: ({ myOffer }: QuoteRequestDetail): QuoteOffer | undefined =>
    myOffer && QuoteOffer.isActive(myOffer) ? myOffer : undefined,

  canWithdrawOffer(request: QuoteRequestDetail): boolean {
    const offer = QuoteRequestDetail.activeOffer(request);
    return offer !== undefined && offer.canWithdraw !== false;
  },

  canReviseOffer(request: QuoteRequestDetail, now: Temporal.Instant): boolean {
    const offer = QuoteRequestDetail.activeOffer(request);
    if (!offer) return false;
    return (
      offer.canRevise ?? (QuoteRequestDetail.isOwnWindowOpen(request, now) && offer.revisedCount < MOST_QUOTE_REVISIONS)
    );
  },

  /** Whether an offer that was taken back may be given anew. */
  canResubmit({ myOffer }: QuoteRequestDetail): boolean {
    if (myOffer?.status !== 'withdrawn') return true;
    return (myOffer.revisionsLeft ?? MOST_QUOTE_REVISIONS - myOffer.revisedCount) >= 1;
  },
};
