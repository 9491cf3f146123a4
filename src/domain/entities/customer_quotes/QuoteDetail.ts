/*
 * Reads a vehicle owner's request for quotes in full, and tells how far it has come.
 * `QuoteDetail.fromJson` needs a readable summary; every other part may be missing and is then
 * left undefined, empty, 0 or false. Small helpers read the nested objects, two of them returning
 * fields that are spread into the result. `trackStep` then works on the parsed detail alone,
 * weighing the review, the chosen offer and the offers received.
 */
import { isTrue, type JsonObject, listOf, onlyInteger, onlyNumber, onlyObject, trimmed } from '~/core/utils/json';
import { QuoteOffer } from './QuoteOffer';
import { QuoteSummary } from './QuoteSummary';

/** The offer that was chosen, and how to reach its workshop. */
export interface QuoteAccepted {
  /**
   * The one field that must be there; the contact details may each be missing.
   */
  readonly offerId: number;
  readonly businessName?: string;
  readonly businessPhone?: string;
  readonly businessAddress?: string;
  readonly whatsappPhone?: string;
  readonly whatsappMessage?: string;
}

/** Times as the server writes them. */
export interface QuoteSchedule {
  readonly offersOpenAt?: string;
  readonly offersCloseAt?: string;
  readonly decisionUntil?: string;
  readonly openEnded: boolean;
}

/**
 * A question's label with the answer in words, ready to show.
 */
interface Labelled {
  readonly label: string;
  readonly value: string;
}

/** What a vehicle owner has asked workshops for, with what came of it. */
export interface QuoteDetail {
  readonly summary: QuoteSummary;
  readonly description?: string;
  readonly vehicleTitle?: string;
  readonly tradeKey?: string;
  readonly vehicleBrand?: string;
  readonly vehicleModel?: string;
  readonly vehicleYear?: number;
  readonly contactPhone?: string;
  /** One workshop was asked, not all of a trade. */
  readonly targeted: boolean;
  /**
   * Read from the first target whether or not `targeted` is true, so check that flag before
   * relying on it.
   */
  readonly targetBusinessName?: string;
  readonly targetBusinessSlug?: string;
  readonly tradeDetails: readonly Labelled[];
  /** The answers as they were given, by the question's key. */
  readonly tradeValues: JsonObject;
  /**
   * Tells only that a video object was sent; nothing in it is read.
   */
  readonly hasVideo: boolean;
  readonly offersWithdrawn: boolean;
  readonly durationMinutes?: number;
  readonly tenderEnded: boolean;
  readonly schedule: QuoteSchedule;
  readonly photoIds: readonly number[];
  /**
   * The three reach counts are 0 when the server sends no `reach`, so 0 can also mean unknown.
   */
  readonly reachTargets: number;
  readonly reachViewed: number;
  readonly reachDismissed: number;
  readonly earlySelect: boolean;
  /** Of the finished job: "open", "done" or "expired". */
  readonly reviewStatus?: string;
  readonly offers: readonly QuoteOffer[];
  readonly accepted?: QuoteAccepted;
  readonly selectionReasons: readonly { readonly key: string; readonly label: string }[];
  /**
   * Either bound may come without the other.
   */
  readonly priceHintLow?: number;
  readonly priceHintHigh?: number;
  /**
   * This and the four below are the server's decision, false unless sent as true. They are not
   * derived from the status.
   */
  readonly canEdit: boolean;
  readonly canDelete: boolean;
  readonly canCancel: boolean;
  readonly canAccept: boolean;
  readonly canReopen: boolean;
}

function acceptedOf(value: unknown): QuoteAccepted | undefined {
  const json = onlyObject(value);
  // Without a whole number here the offer counts as not chosen, which also matters to `trackStep`.
  const offerId = onlyInteger(json?.offer_id);
  if (!json || offerId === undefined) return undefined;
  const [business, whatsapp] = [onlyObject(json.business), onlyObject(json.whatsapp)];
  return {
    offerId,
    businessName: trimmed(business?.name),
    businessPhone: trimmed(business?.phone),
    businessAddress: trimmed(business?.address),
    whatsappPhone: trimmed(whatsapp?.phone),
    whatsappMessage: trimmed(whatsapp?.message),
  };
}

/**
 * Always gives a schedule, even for a missing value: no times, and not open-ended.
 */
function scheduleOf(value: unknown): QuoteSchedule {
  const json = onlyObject(value);
  return {
    offersOpenAt: trimmed(json?.offers_open_at),
    offersCloseAt: trimmed(json?.offers_close_at),
    decisionUntil: trimmed(json?.decision_until),
    openEnded: isTrue(json?.open_ended),
  };
}

function vehicleOf(value: unknown) {
  const json = onlyObject(value);
  const [vehicleBrand, vehicleModel] = [trimmed(json?.brand), trimmed(json?.model)];
  const vehicleYear = onlyInteger(json?.year);
  // Missing parts are filtered out first, so that a model and a year without a brand are joined by
  // one space. With no part at all the join is empty and the title becomes undefined.
  const vehicleTitle = [vehicleBrand, vehicleModel, vehicleYear].filter((part) => part !== undefined).join(' ');
  return { vehicleBrand, vehicleModel, vehicleYear, vehicleTitle: vehicleTitle || undefined };
}

function targetOf(value: unknown) {
  // Anything but an array is treated as an empty one, because destructuring undefined or null
  // would throw.
  const [first] = Array.isArray(value) ? value : [];
  const business = onlyObject(onlyObject(first)?.business);
  return { targetBusinessName: trimmed(business?.name), targetBusinessSlug: trimmed(business?.slug) };
}

export const QuoteDetail = {
  fromJson(value: unknown): QuoteDetail | undefined {
    // The same value is read twice: once for the summary, once as a raw object for the rest.
    const [summary, json] = [QuoteSummary.fromJson(value), onlyObject(value)];
    if (!summary || !json) return undefined;
    const [reach, hint] = [onlyObject(json.reach), onlyObject(json.price_hint)];
    return {
      summary,
      description: trimmed(json.description),
      ...vehicleOf(json.vehicle),
      tradeKey: trimmed(json.trade_key),
      contactPhone: trimmed(json.contact_phone),
      targeted: json.mode === 'targeted',
      ...targetOf(json.targets),
      tradeDetails: listOf(json.trade_details, (element) => {
        const detail = onlyObject(element);
        const [label, answer] = [trimmed(detail?.label), trimmed(detail?.value)];
        // A row without a label or an answer is dropped, as there would be nothing to show beside
        // the other.
        return label && answer ? { label, value: answer } : undefined;
      }),
      tradeValues: onlyObject(json.trade_values) ?? {},
      hasVideo: onlyObject(json.video) !== undefined,
      offersWithdrawn: isTrue(json.offers_withdrawn),
      durationMinutes: onlyInteger(json.duration_minutes),
      tenderEnded: isTrue(json.tender_ended),
      schedule: scheduleOf(json.schedule),
      photoIds: listOf(json.photos, (photo) => onlyInteger(onlyObject(photo)?.id)),
      reachTargets: onlyInteger(reach?.targets) ?? 0,
      reachViewed: onlyInteger(reach?.viewed) ?? 0,
      reachDismissed: onlyInteger(reach?.dismissed) ?? 0,
      earlySelect: isTrue(json.early_select),
      reviewStatus: trimmed(onlyObject(json.review)?.status),
      offers: listOf(json.offers, QuoteOffer.fromJson),
      accepted: acceptedOf(json.accepted),
      selectionReasons: listOf(json.selection_reasons, (element) => {
        const reason = onlyObject(element);
        const [key, label] = [trimmed(reason?.key), trimmed(reason?.label)];
        // Both are required here too, unlike a blank label being let through.
        return key && label ? { key, label } : undefined;
      }),
      priceHintLow: onlyNumber(hint?.low),
      priceHintHigh: onlyNumber(hint?.high),
      canEdit: isTrue(json.can_edit),
      canDelete: isTrue(json.can_delete),
      canCancel: isTrue(json.can_cancel),
      canAccept: isTrue(json.can_accept),
      canReopen: isTrue(json.can_reopen),
    };
  },

  /** From asked (0) over offered, chosen and done to reviewed (4); a draft is not on its way. */
  trackStep({ summary, reviewStatus, accepted, offers }: QuoteDetail): number {
    // Comes before all other tests, so a draft gives -1 whatever else is filled in.
    if (summary.status === 'draft') return -1;
    // The furthest step is tested first, because signs of earlier steps can remain: a reviewed job
    // that still has its accepted offer must give 4, not 2.
    if (reviewStatus === 'done') return 4;
    // An expired review leaves the job at done, since no review was given.
    if (reviewStatus === 'open' || reviewStatus === 'expired') return 3;
    // Either sign is enough, so an `accepted` offer gives 2 even if the status says otherwise.
    if (summary.status === 'accepted' || accepted) return 2;
    // The count in the summary also decides: an empty list with an `offerCount` of 2 gives 1.
    return offers.length > 0 || summary.offerCount > 0 ? 1 : 0;
  },
};
