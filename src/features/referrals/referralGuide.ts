/*
 * Turns the referral rules into the sentences of the earning guide, without any markup. What the
 * rules set to zero is left out rather than announced as 0 points, so the guide follows the
 * platform's numbers without a change here.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { ReferralRules } from '~/domain/entities/ReferralRules';

/**
 * The title also serves as the React key of the step, so no two steps may share one.
 */
export interface ReferralGuideStep {
  readonly title: string;
  readonly body: string;
}

/** How points are earned, in the platform's present numbers. */
export interface ReferralGuideData {
  readonly steps: readonly ReferralGuideStep[];
  readonly bonusLines: readonly string[];
  readonly ruleLines: readonly string[];
}

const { count } = FormatUtils;

/**
 * Joins the parts that pay something. With 100 and 100 it gives 'Size +100 puan, ona +100 hoş
 * geldin puanı.' and with 0 and 1000 'Ona +1.000 hoş geldin puanı.' If neither pays, a sentence
 * without numbers takes their place.
 */
export function referralRewardStepText({ signupPoints, referredSignupPoints }: ReferralRules): string {
  const parts: string[] = [];
  if (signupPoints > 0) parts.push(`size +${count(signupPoints)} puan`);
  if (referredSignupPoints > 0) parts.push(`ona +${count(referredSignupPoints)} hoş geldin puanı`);
  if (parts.length === 0) return 'Puan, davet koşulları tamamlanınca yazılır.';
  // Either part can come first, so both are written small and the capital is set afterwards. They
  // begin with s or o, which plain toUpperCase handles correctly for Turkish too.
  const sentence = parts.join(', ');
  return `${sentence.charAt(0).toUpperCase()}${sentence.slice(1)}.`;
}

export function referralGuide(rules: ReferralRules): ReferralGuideData {
  const { milestoneEvery, milestonePoints, monthlyCap } = rules;
  // Both numbers are needed: a bonus of 0 points is none, and 'every 0 referrals' would make no
  // sense.
  const hasBonus = milestonePoints > 0 && milestoneEvery > 0;
  // Used only for a cap above 0. A cap of 0 means no limit to mention, and the guide then has two
  // rule lines instead of three.
  const cap = `Ayda en çok ${count(monthlyCap)} referans ödüllenir; aşan ödül sonraki aya kalır.`;
  return {
    steps: [
      { title: 'Kodunu paylaş', body: 'Tanıdığınız servise referans kodunuzu ya da karekodunuzu gösterin.' },
      {
        title: 'İşletme kaydolur',
        body: 'Kodunuzla kaydolan işletme davet koşullarını tamamlar. Kayıtta puan yazılmaz.',
      },
      { title: 'İkiniz de kazanırsınız', body: referralRewardStepText(rules) },
    ],
    bonusLines: hasBonus
      ? [`Her ${count(milestoneEvery)} başarılı referansta +${count(milestonePoints)} bonus puan.`]
      : [],
    ruleLines: [
      ...(monthlyCap > 0 ? [cap] : []),
      'Davet iptal edilir ya da geri alınırsa o referanstan gelen puanlar geri alınır.',
      'Puan nakde çevrilmez. Puanların süresi dolmaz.',
    ],
  };
}
