import { clamp } from '~/core/utils/clamp';
import { integer, type JsonObject } from '~/core/utils/json';
import type { ReferralRules } from './ReferralRules';

/** How far it is to the next bonus for workshops brought in. */
export interface ReferralProgress {
  readonly successful: number;
  readonly every: number;
  readonly points: number;
  readonly nextTarget: number;
  readonly remaining: number;
  readonly earned: number;
  /** Still in their waiting time. */
  readonly lockedPoints?: number;
  readonly lockedReferrals?: number;
}

export const ReferralProgress = {
  fromJson: (json: JsonObject): ReferralProgress => ({
    successful: integer(json.successful) ?? 0,
    every: integer(json.every) ?? 0,
    points: integer(json.points) ?? 0,
    nextTarget: integer(json.next_target) ?? 0,
    remaining: integer(json.remaining) ?? 0,
    earned: integer(json.earned) ?? 0,
  }),

  /** For a server that does not count itself. */
  compute(successful: number, { milestoneEvery, milestonePoints }: ReferralRules): ReferralProgress {
    const every = Math.max(1, milestoneEvery);
    const earned = Math.trunc(successful / every);
    const nextTarget = every * (earned + 1);
    return { successful, every, points: milestonePoints, nextTarget, remaining: nextTarget - successful, earned };
  },

  fraction({ successful, every, nextTarget }: ReferralProgress): number {
    if (every <= 0) return 0;
    return clamp((successful + every - nextTarget) / every, 0, 1);
  },
};
