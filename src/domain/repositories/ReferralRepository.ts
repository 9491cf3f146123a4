import type { Referral } from '~/domain/entities/Referral';
import type { ReferralOverview } from '~/domain/entities/ReferralOverview';
import type { ReferralProgress } from '~/domain/entities/ReferralProgress';
import type { ReferralRules } from '~/domain/entities/ReferralRules';
import type { VitrinReferralSummary } from '~/domain/entities/VitrinReferralSummary';

/** Workshops bring other workshops. */
export interface ReferralRepository {
  /** What the server says to it; empty when it says nothing. */
  applyReferralCode(code: string): Promise<string>;
  getRules(): Promise<ReferralRules>;
  getProgress(): Promise<ReferralProgress>;
  getOverview(): Promise<ReferralOverview>;
  getReferrals(): Promise<Referral[]>;
  getVitrinSummary(): Promise<VitrinReferralSummary | undefined>;
}
