/*
 * Holds a workshop's ads as read-only snapshots that are read from JSON, searched by kind and
 * renewed after a change to one ad. MyBoosts.fromJson fills an active, a scheduled and a recent
 * list; withBoost then returns a new snapshot in which one ad is swapped by id, and puts a
 * canceled one at the front of the recent list. BoostSummary is a separate, smaller reading that
 * carries only the kind and the remaining seconds of each running ad.
 */
import { FormatError } from '~/core/utils/errors';
import {
  filledText,
  integer,
  isObject,
  type JsonObject,
  listOf,
  onlyFlag,
  onlyObject,
  records,
  sentFlag,
  sentList,
  text,
} from '~/core/utils/json';
import { BoostPackage } from './BoostPackage';
import { BoostReadiness } from './BoostReadiness';
import { BusinessBoost } from './BusinessBoost';

/** The workshop's ads and what it could have besides. */
export interface MyBoosts {
  readonly activeBoosts: readonly BusinessBoost[];
  readonly canStartTrial: boolean;
  readonly trialUsed: boolean;
  readonly packages: readonly BoostPackage[];
  readonly scheduledBoosts: readonly BusinessBoost[];
  readonly recentBoosts: readonly BusinessBoost[];
  readonly readiness: BoostReadiness;
  readonly trialBlockedReason?: string;
  /** None when the server leaves it to the member's role. */
  readonly canManage?: boolean;
  readonly manageNote?: string;
}

const boosts = (value: unknown): BusinessBoost[] => records(value, BusinessBoost.fromJson);

function packageOf(element: unknown): BoostPackage {
  // An element that is no object makes the whole reading fail instead of being dropped.
  if (!isObject(element)) throw new FormatError('a package was expected');
  return BoostPackage.fromJson(element);
}

export const MyBoosts = {
  none: {
    activeBoosts: [],
    canStartTrial: false,
    trialUsed: false,
    packages: [],
    scheduledBoosts: [],
    recentBoosts: [],
    readiness: BoostReadiness.fromJson(undefined),
  } satisfies MyBoosts as MyBoosts,

  // The active ads may come as a list or as a single active_boost, which is wrapped so that both
  // go through the same reader. Trial flags that weren't sent count as false, while canManage
  // stays undefined.
  fromJson: (json: JsonObject): MyBoosts => ({
    activeBoosts: boosts(Array.isArray(json.active_boosts) ? json.active_boosts : [json.active_boost]),
    canStartTrial: sentFlag(json.can_start_trial) ?? false,
    trialUsed: sentFlag(json.trial_used) ?? false,
    packages: sentList(json.packages).map(packageOf),
    scheduledBoosts: boosts(json.scheduled_boosts),
    recentBoosts: boosts(json.recent_boosts),
    readiness: BoostReadiness.fromJson(json.readiness),
    trialBlockedReason: filledText(json.trial_blocked_reason),
    canManage: onlyFlag(json.can_manage),
    manageNote: filledText(json.manage_note),
  }),

  /** The ad of a kind that runs or waits for its review. */
  boostOfType: ({ activeBoosts }: MyBoosts, type: string, now: Temporal.Instant): BusinessBoost | undefined =>
    activeBoosts.find(
      (boost) => boost.boostType === type && (boost.status === 'pending' || BusinessBoost.isLive(boost, now)),
    ),

  // Takes no time and checks no status, unlike boostOfType: the first scheduled ad of the kind
  // wins.
  scheduledOfType: ({ scheduledBoosts }: MyBoosts, type: string): BusinessBoost | undefined =>
    scheduledBoosts.find(({ boostType }) => boostType === type),

  /** With one of the ads as it is now. */
  withBoost(mine: MyBoosts, boost: BusinessBoost): MyBoosts {
    const isCanceled = ({ status }: BusinessBoost) => status === 'canceled';
    // Swaps or removes ads but never inserts one, so an ad whose id isn't in the list leaves it
    // without a new entry. The filter has to come after the swap, because only then does an ad
    // that has just been canceled carry that status.
    const renew = (ads: readonly BusinessBoost[]) =>
      ads.map((ad) => (ad.id === boost.id ? boost : ad)).filter((ad) => !isCanceled(ad));
    const { activeBoosts, scheduledBoosts, recentBoosts } = mine;
    return {
      ...mine,
      activeBoosts: renew(activeBoosts),
      scheduledBoosts: renew(scheduledBoosts),
      recentBoosts: isCanceled(boost) ? [boost, ...recentBoosts] : recentBoosts,
    };
  },
};

export interface BoostSummaryItem {
  readonly boostType: string;
  readonly remainingSeconds: number;
}

/** The ads that run now. */
export interface BoostSummary {
  readonly items: readonly BoostSummaryItem[];
  readonly scheduledCount: number;
}

export const BoostSummary = {
  fromJson: (json: JsonObject): BoostSummary => ({
    items: listOf(json.live, (element) => {
      const live = onlyObject(element);
      const remainingSeconds = integer(live?.remaining_seconds) ?? 0;
      // Less than one second left counts as over, and so does a missing number, which reads as 0:
      // 0 is dropped, 1 is kept.
      return remainingSeconds >= 1 ? { boostType: text(live?.boost_type), remainingSeconds } : undefined;
    }),
    scheduledCount: integer(json.scheduled_count) ?? 0,
  }),
};
