import { integer, onlyObject } from '~/core/utils/json';

/** What a workshop gets for bringing others. */
export interface ReferralRules {
  readonly signupPoints: number;
  readonly referredSignupPoints: number;
  readonly retentionPoints: number;
  readonly retentionDays: number;
  readonly milestoneEvery: number;
  readonly milestonePoints: number;
  /** 0: no limit. */
  readonly monthlyCap: number;
}

export const ReferralRules = {
  fromJson(value: unknown): ReferralRules {
    const json = onlyObject(value);
    return {
      signupPoints: integer(json?.signup_points) ?? 100,
      referredSignupPoints: integer(json?.referred_signup_points) ?? 100,
      retentionPoints: integer(json?.retention_points) ?? 1000,
      retentionDays: integer(json?.retention_days) ?? 90,
      milestoneEvery: integer(json?.milestone_every) ?? 5,
      milestonePoints: integer(json?.milestone_points) ?? 2500,
      monthlyCap: json ? (integer(json.monthly_cap) ?? 0) : 20,
    };
  },

  /** What points can be used for. */
  visibleSpendLinesFor: (): readonly string[] => [
    'Puanlar hediye dükkânındaki ürünlerde kullanılır.',
    'Puan nakde çevrilmez. Puanların süresi dolmaz.',
    'Referans puanı yazıldıktan sonra 14 gün bekler; bu sürede harcanamaz.',
  ],
};
