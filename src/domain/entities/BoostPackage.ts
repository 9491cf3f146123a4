/*
 * Reads the ad packages a workshop can get for reward points and words their prices, durations and
 * queue times in Turkish. The package reader hands nested parts to smaller readers: some of these
 * drop an incomplete part, others fall back to a default, so a sparse reply still gives a complete
 * package. The functions after it work on the parsed values alone, and those that word a time also
 * take the current instant from the caller.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import {
  decimal,
  filledText,
  integer,
  isObject,
  type JsonObject,
  listOf,
  moment,
  onlyObject,
  optionalDecimal,
  sentFlag,
  sentText,
} from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { RemainingLabel } from '~/core/utils/RemainingLabel';
import { BoostReadiness } from './BoostReadiness';
import { BoostRotation } from './BoostRotation';

/** What a longer run costs. */
export interface BoostWeekOption {
  readonly weeks: number;
  readonly pointsPrice: number;
  readonly totalDiscountPercent: number;
  readonly weekDiscountPercent: number;
}

/** Of each kind one ad runs at a time, and one more may wait behind it. */
export interface BoostQueue {
  readonly state: 'free' | 'queue' | 'full';
  /** When the one that waits would begin. */
  readonly startsAt?: Moment;
}

/** The e-mail that goes to customers who like the workshop. */
export interface BoostCampaignEmail {
  readonly note: string;
  readonly reachLabel: string;
}

/** A kind of ad that can be had for reward points. */
export interface BoostPackage {
  readonly code: string;
  readonly name: string;
  readonly description: string;
  readonly boostType: string;
  readonly durationDays: number;
  /**
   * Stands in for the points in boostPriceLabel when pointsPrice is missing.
   */
  readonly priceAmount?: number;
  readonly isTrial: boolean;
  /**
   * True unless the server flags the package as coming soon, so a reply without that flag leaves
   * it available.
   */
  readonly available: boolean;
  readonly pointsPrice?: number;
  /**
   * Never 0 or less: the reader turns such values into undefined, so a present value is at least
   * 1.
   */
  readonly discountPercent?: number;
  readonly durationLabel?: string;
  readonly readiness: BoostReadiness;
  readonly queue: BoostQueue;
  readonly rotation?: BoostRotation;
  readonly campaignEmail?: BoostCampaignEmail;
  readonly weekOptions: readonly BoostWeekOption[];
}

/**
 * An option without a whole number of weeks or points is dropped by returning undefined, since it
 * could be neither matched nor priced. Missing percentages merely become 0.
 */
function weekOptionOf(value: unknown): BoostWeekOption | undefined {
  const json = onlyObject(value);
  const [weeks, pointsPrice] = [integer(json?.weeks), integer(json?.points_price)];
  if (weeks === undefined || pointsPrice === undefined) return undefined;
  return {
    weeks,
    pointsPrice,
    totalDiscountPercent: decimal(json?.total_discount_percent) ?? 0,
    weekDiscountPercent: decimal(json?.week_discount_percent) ?? 0,
  };
}

/**
 * Both texts are needed because the sentence built from them has a place for each; with only one
 * there is no campaign e-mail at all.
 */
function campaignEmailOf(value: unknown): BoostCampaignEmail | undefined {
  const json = onlyObject(value);
  const [note, reachLabel] = [filledText(json?.note), filledText(json?.reach_label)];
  return note && reachLabel ? { note, reachLabel } : undefined;
}

export const BoostQueue = {
  fromJson(value: unknown): BoostQueue {
    if (!isObject(value)) return { state: 'free' };
    // Comparing against the known states narrows the type, and a state not listed here reads as
    // free, just like a missing queue. The start time is read whatever the state.
    const state = (['queue', 'full'] as const).find((known) => known === value.state);
    return { state: state ?? 'free', startsAt: moment(value.starts_at) };
  },

  isQueue: ({ state }: BoostQueue): boolean => state === 'queue',
  isFull: ({ state }: BoostQueue): boolean => state === 'full',
};

export const BoostCampaignEmail = {
  text: ({ note, reachLabel }: BoostCampaignEmail): string =>
    `Kampanya e-postası: ${note} Şu an sizi favorilerine ekleyip izin veren: ${reachLabel}; e-posta en çok bu kadar kişiye gider.`,
};

export const BoostPackage = {
  fromJson(json: JsonObject): BoostPackage {
    const discountPercent = integer(json.discount_percent) ?? 0;
    return {
      code: sentText(json.code) ?? '',
      name: sentText(json.name) ?? '',
      description: sentText(json.description) ?? '',
      boostType: sentText(json.boost_type) ?? '',
      durationDays: integer(json.duration_days) ?? 0,
      priceAmount: optionalDecimal(json.price_amount),
      isTrial: sentFlag(json.is_trial) ?? false,
      available: !sentFlag(json.coming_soon),
      pointsPrice: integer(json.points_price),
      discountPercent: discountPercent >= 1 ? discountPercent : undefined,
      durationLabel: filledText(json.duration_label),
      readiness: BoostReadiness.fromJson(json.readiness),
      queue: BoostQueue.fromJson(json.queue),
      rotation: BoostRotation.tryParse(json.rotation),
      campaignEmail: campaignEmailOf(json.campaign_email),
      weekOptions: listOf(json.week_options, weekOptionOf),
    };
  },

  // The server's own wording wins; otherwise the days are written out, so 7 gives "7 gün".
  durationText: ({ durationLabel, durationDays }: BoostPackage): string =>
    filledText(durationLabel) ?? `${durationDays} gün`,

  // The option's price is for the whole run and is not multiplied. With a pointsPrice of 400 and
  // an option of 2 weeks for 700, 2 gives 700 and 1 gives 400. One week never looks at the
  // options, and a length without an option falls back to pointsPrice.
  pointsFor({ pointsPrice, weekOptions }: BoostPackage, weeks: number): number | undefined {
    const option = weeks > 1 ? weekOptions.find((choice) => choice.weeks === weeks) : undefined;
    return option?.pointsPrice ?? pointsPrice;
  },

  // A single option leaves nothing to choose, so at least two are needed.
  hasWeekChoice: ({ weekOptions }: BoostPackage): boolean => weekOptions.length > 1,

  isCampaign: ({ boostType }: Pick<BoostPackage, 'boostType'>): boolean => boostType === 'campaign_announcement',
};

/** "400 puan · 7 gün" */
export function boostPriceLabel(offered: BoostPackage): string {
  // Without a points price the amount is rounded to whole points, so 399.6 becomes 400; with
  // neither the label shows 0.
  const points = offered.pointsPrice ?? Math.round(offered.priceAmount ?? 0);
  return `${FormatUtils.count(points)} puan · ${BoostPackage.durationText(offered)}`;
}

export const boostQueueHintText = (startsAt: Moment, now: Temporal.Instant): string =>
  `Yayındaki reklamınız ${RemainingLabel.at(startsAt, now)} bitiyor; bu reklam hemen ardından başlar, arada boşluk olmaz.`;

export const boostQueuedText = (startsAt: Moment, now: Temporal.Instant): string =>
  `Reklamınız sıraya alındı; ${RemainingLabel.at(startsAt, now)}, yayındaki reklamınız bitince başlayacak.`;

export const boostReviewQueuedStartText = (time: Moment, now: Temporal.Instant): string =>
  `Ravelo onaylayınca, yayındaki reklamınız bittiğinde (${RemainingLabel.at(time, now)}) başlar.`;

/**
 * Only 8 weeks is put in months; 4 gives "4 hafta".
 */
export const weekLabel = (weeks: number): string => (weeks === 8 ? '2 ay' : `${weeks} hafta`);
