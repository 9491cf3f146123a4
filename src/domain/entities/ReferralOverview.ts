import { filledText, integer, isTrue, type JsonObject, onlyObject } from '~/core/utils/json';

/** What this workshop got for having come with another's code. */
export interface ReferralReceived {
  readonly code?: string;
  readonly welcomePoints: number;
  readonly welcomePendingPoints: number;
}

export interface ReferralOverview {
  readonly pointsEarnedTotal: number;
  readonly pointsDebt: number;
  readonly canApplyCode: boolean;
  readonly received?: ReferralReceived;
}

const total = (value: unknown) => Math.max(0, integer(value) ?? 0);

export const ReferralOverview = {
  fromJson(json: JsonObject): ReferralOverview {
    const received = onlyObject(json.received);
    return {
      pointsEarnedTotal: total(json.points_earned_total),
      pointsDebt: total(json.points_debt),
      canApplyCode: isTrue(json.can_apply_code),
      received: received && {
        code: filledText(received.code),
        welcomePoints: integer(received.welcome_points) ?? 0,
        welcomePendingPoints: integer(received.welcome_pending_points) ?? 0,
      },
    };
  },
};
