/*
 * Reads what a workshop has earned by referring neighbours, and builds the link it invites them
 * with. `tryParse` takes the reply apart into rules, the use of the earned days and the counts,
 * and fills gaps with defaults. The counts are taken as sent; none is worked out from another
 * here.
 */
import { AppSettings } from '~/core/constants/AppSettings';
import { filledText, integer, isTrue, type JsonObject, listOf, moment, onlyObject, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

export interface VitrinReferralRules {
  readonly featuredDaysPerVerified: number;
  readonly featuredDaysMonthCap: number;
  readonly featuredDaysValidDays: number;
  readonly milestoneEvery: number;
  readonly milestoneVitrinDays: number;
  readonly milestonePoints: number;
  readonly verifyWaitDays: number;
  readonly monthlyCap: number;
}

/** Whether the days earned can be used now. */
export interface VitrinFeaturedUse {
  /**
   * False unless the server says so; days being available is not enough.
   */
  readonly canUse: boolean;
  readonly blockedReason?: string;
  readonly message?: string;
  readonly missing: readonly { readonly key: string; readonly label: string }[];
}

/** Days on the customers' home page for neighbours whose own pages have been verified. */
export interface VitrinReferralSummary {
  readonly pendingCount: number;
  readonly milestoneEvery: number;
  readonly milestoneTarget: number;
  /**
   * Undefined for any other reward the server may name, so callers need to handle only these two.
   */
  readonly milestoneReward?: 'vitrin' | 'points';
  readonly milestoneProgress: number;
  /**
   * Has no default, unlike the other counts here: a missing value must not look like 0 left.
   */
  readonly nextMilestoneIn?: number;
  readonly featuredDaysEarned: number;
  readonly featuredDaysUsed: number;
  readonly featuredDaysAvailable: number;
  readonly featuredDaysExpiringAt?: Moment;
  readonly featuredDaysExpiring: number;
  readonly featuredUse: VitrinFeaturedUse;
  readonly rules: VitrinReferralRules;
}

/**
 * Without `rules` in the reply this still gives a full set made of the defaults. `??` steps in
 * only for what `integer` can't read, so a 0 it does read is kept.
 */
function rulesOf(json: JsonObject | undefined): VitrinReferralRules {
  return {
    featuredDaysPerVerified: integer(json?.featured_days_per_verified) ?? 3,
    featuredDaysMonthCap: integer(json?.featured_days_month_cap) ?? 14,
    featuredDaysValidDays: integer(json?.featured_days_valid_days) ?? 60,
    milestoneEvery: integer(json?.milestone_every) ?? 3,
    milestoneVitrinDays: integer(json?.milestone_vitrin_days) ?? 30,
    milestonePoints: integer(json?.milestone_points) ?? 0,
    verifyWaitDays: integer(json?.verify_wait_days) ?? 14,
    monthlyCap: integer(json?.monthly_cap) ?? 20,
  };
}

const featuredUseOf = (json: JsonObject | undefined): VitrinFeaturedUse => ({
  canUse: isTrue(json?.can_use),
  blockedReason: filledText(json?.blocked_reason),
  message: filledText(json?.message),
  missing: listOf(json?.missing, (element) => {
    const item = onlyObject(element);
    // An element that is no object becomes undefined, which `listOf` leaves out. An object stays
    // in even if trimming leaves its texts empty.
    return item && { key: text(item.key).trim(), label: text(item.label).trim() };
  }),
});

export const VitrinReferralSummary = {
  // Only a value that is no object gives undefined; an empty object gives a summary of zeros and
  // default rules.
  tryParse(value: unknown): VitrinReferralSummary | undefined {
    const json = onlyObject(value);
    if (!json) return undefined;
    // Needed before the rest, since the summary's own `milestone_every` falls back to the rule's.
    // With 5 sent only in the rules both are 5; with neither sent both are 3.
    const rules = rulesOf(onlyObject(json.rules));
    return {
      pendingCount: integer(json.pending_count) ?? 0,
      milestoneEvery: integer(json.milestone_every) ?? rules.milestoneEvery,
      milestoneTarget: integer(json.milestone_target) ?? 0,
      milestoneReward: (['vitrin', 'points'] as const).find((reward) => reward === json.milestone_reward),
      milestoneProgress: integer(json.milestone_progress) ?? 0,
      nextMilestoneIn: integer(json.next_milestone_in),
      featuredDaysEarned: integer(json.featured_days_earned) ?? 0,
      featuredDaysUsed: integer(json.featured_days_used) ?? 0,
      featuredDaysAvailable: integer(json.featured_days_available) ?? 0,
      featuredDaysExpiringAt: moment(json.featured_days_expiring_at),
      featuredDaysExpiring: integer(json.featured_days_expiring) ?? 0,
      featuredUse: featuredUseOf(onlyObject(json.featured_use)),
      rules,
    };
  },
};

/** Where a neighbour signs up with this workshop's code. */
export const vitrinInviteLink = (code: string): string =>
  `${AppSettings.webSite}/?${new URLSearchParams({ referans: code })}`;
