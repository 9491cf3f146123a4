/*
 * Reads an ad of the workshop and answers whether it is running, waiting or open to editing.
 * Nested parts go to their own readers and are undefined when the reply does not hold them.
 * Whether a scheduled ad has begun is decided in one helper that both state questions share, so an
 * ad is never live and queued at once. The caller passes in the current instant.
 */
import { readEnum } from '~/core/utils/enums';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { filledText, integer, type JsonObject, moment, onlyObject, sentText, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { BoostStatus } from '~/domain/enums/BoostStatus';
import { BoostCampaign } from './BoostCampaign';
import { BoostCancelInfo } from './BoostCancelInfo';
import { BoostPublishInfo } from './BoostPublishInfo';
import { BoostReviewInfo } from './BoostReviewInfo';
import { BoostStats } from './BoostStats';

/**
 * The campaign is present as soon as the reply holds an object for it, even an empty one.
 */
export interface BoostMetadata {
  readonly campaign?: BoostCampaign;
}

/** An ad of the workshop: its showcase stands higher in the customers' directory for some days. */
export interface BusinessBoost {
  readonly id: string;
  readonly packageName: string;
  readonly boostType: string;
  readonly status: BoostStatus;
  readonly startsAt?: Moment;
  readonly endsAt?: Moment;
  readonly remainingSeconds?: number;
  /** Who granted it: "points", "manual", "dealer", "referral_gift", ... */
  readonly source: string;
  readonly metadata: BoostMetadata;
  /**
   * Takes precedence over startsAt when deciding whether the ad has begun.
   */
  readonly startsInSeconds?: number;
  readonly sourceLabel?: string;
  readonly stats?: BoostStats;
  readonly cancel?: BoostCancelInfo;
  readonly canceledAt?: Moment;
  /**
   * Filled from the reply's "creative" field.
   */
  readonly publish?: BoostPublishInfo;
  readonly review?: BoostReviewInfo;
}

const SOURCES = new Map([
  ['points', 'Puanla aldınız'],
  ['manual', 'Ravelo tanımladı'],
  ['dealer', 'Bayiniz tanımladı'],
  ['referral_gift', 'Davet hediyesi'],
]);

/**
 * A source that is not in the map, including an empty one, is credited to the platform.
 */
export const boostSourceLabel = (source: string): string => SOURCES.get(source) ?? 'Ravelo';

/**
 * The server's countdown decides if there is one: 0 means begun and 120 means not yet, and the
 * date and now play no part. Otherwise the start date is compared with now, and a start at this
 * very instant counts as begun. With neither, the ad has not begun.
 */
function started({ startsInSeconds, startsAt }: BusinessBoost, now: Temporal.Instant): boolean {
  if (startsInSeconds !== undefined) return startsInSeconds < 1;
  return startsAt !== undefined && IstanbulTime.compare(startsAt, now) <= 0;
}

export const BusinessBoost = {
  fromJson(json: JsonObject): BusinessBoost {
    // Optional chaining and onlyObject cover a missing metadata as well as a campaign that is no
    // object; both give undefined.
    const campaign = onlyObject(onlyObject(json.metadata)?.campaign);
    return {
      id: text(json.id),
      packageName: sentText(json.package_name) ?? '',
      boostType: sentText(json.boost_type) ?? '',
      status: readEnum(BoostStatus, json.status, 'pending'),
      startsAt: moment(json.starts_at),
      endsAt: moment(json.ends_at),
      remainingSeconds: integer(json.remaining_seconds),
      source: sentText(json.source) ?? '',
      metadata: { campaign: campaign && BoostCampaign.fromJson(campaign) },
      startsInSeconds: integer(json.starts_in_seconds),
      sourceLabel: filledText(json.source_label),
      stats: BoostStats.tryParse(json.stats),
      cancel: BoostCancelInfo.tryParse(json.cancel),
      canceledAt: moment(json.canceled_at),
      publish: BoostPublishInfo.tryParse(json.creative),
      review: BoostReviewInfo.fromJson(json.review),
    };
  },

  /** Waits for its turn. */
  isScheduled: (boost: BusinessBoost, now: Temporal.Instant): boolean =>
    boost.status === 'scheduled' && !started(boost, now),

  /** Also when its time has come and the server has not said so yet. */
  isLive: (boost: BusinessBoost, now: Temporal.Instant): boolean =>
    boost.status === 'active' || (boost.status === 'scheduled' && started(boost, now)),

  // Ads granted by the platform or a dealer, as opposed to those got with points or as a gift.
  isManualGrant: ({ source }: BusinessBoost): boolean => source === 'manual' || source === 'dealer',

  // A campaign bought with points can be edited only once moderation has hidden it; a manually
  // granted one can be edited at any time. Without a campaign the answer is no, whatever the
  // source.
  campaignEditable: (boost: BusinessBoost): boolean => {
    const { campaign } = boost.metadata;
    return campaign !== undefined && (campaign.moderationHidden || BusinessBoost.isManualGrant(boost));
  },

  // The server's label wins; the built-in names serve only when it sent none.
  sourceLabelText: ({ sourceLabel, source }: BusinessBoost): string => sourceLabel ?? boostSourceLabel(source),
};
