import { isTrue, type JsonObject, moment, onlyFilledText, onlyObject } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { wholeLike } from './OrderLoyalty';

export interface LoyaltyProgramInfo {
  readonly id: number;
  readonly status: 'active' | 'paused';
  /** The rule as customers read it. */
  readonly sentence: string;
  readonly showOnProfile: boolean;
  readonly startedAt?: Moment;
}

const GRACE_DAYS = 90;

/** The workshop's loyalty programme, and how it is doing. */
export interface LoyaltyOverview {
  readonly program?: LoyaltyProgramInfo;
  /** Services have been counted since an earlier programme. */
  readonly countingStarted: boolean;
  /** How long a reward that is due can still be used once the programme is paused or over. */
  readonly graceDays: number;
  readonly appliedLast30Days?: number;
  /** Vehicles that are one service short of the reward. */
  readonly nearRewardCount?: number;
  /** Vehicles whose reward is due. */
  readonly eligibleCount?: number;
}

export const LoyaltyProgramInfo = {
  fromJson(json: JsonObject): LoyaltyProgramInfo | undefined {
    const id = wholeLike(json.id);
    if (id === undefined) return undefined;
    return {
      id,
      status: json.status === 'paused' ? 'paused' : 'active',
      sentence: onlyFilledText(json.sentence) ?? '',
      showOnProfile: isTrue(json.show_on_profile),
      startedAt: moment(json.started_at),
    };
  },

  paused: ({ status }: LoyaltyProgramInfo): boolean => status === 'paused',
};

export const LoyaltyOverview = {
  fromJson(json: JsonObject): LoyaltyOverview {
    const stats = onlyObject(json.stats) ?? {};
    return {
      program: LoyaltyProgramInfo.fromJson(onlyObject(json.program) ?? {}),
      countingStarted: onlyFilledText(json.counting_started_at) !== undefined,
      graceDays: wholeLike(json.grace_days) ?? GRACE_DAYS,
      appliedLast30Days: wholeLike(stats.applied_last_30_days),
      nearRewardCount: wholeLike(stats.near_reward_count),
      eligibleCount: wholeLike(stats.eligible_count),
    };
  },
};
