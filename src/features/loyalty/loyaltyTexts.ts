/*
 * Builds the sentences of the loyalty programme: the rule for customers, and the status, figures
 * and closing question for the workshop. The functions are pure and put together optional parts,
 * leaving out those whose number is missing or zero.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import { type LoyaltyOverview, LoyaltyProgramInfo } from '~/domain/entities/LoyaltyOverview';
import type { LoyaltyRule } from '~/domain/repositories/LoyaltyRepository';
import { loyaltyNumber } from './loyaltyNumbers';

/** What customers will read. */
export function loyaltyRuleSentence(rule: LoyaltyRule): string {
  // A missing cap or minimum becomes 0, which is treated like a typed 0: no limit is mentioned.
  const { threshold, rewardType, rewardValue, maxDiscount = 0, minOrder = 0 } = rule;
  const isPercent = rewardType === 'percent';
  const value = loyaltyNumber(rewardValue);
  const reward = isPercent ? `%${value}` : `${value} TL`;
  // The cap belongs to percentages; a fixed amount never shows one, even if the rule holds it.
  const most = isPercent && maxDiscount > 0 ? ` (en çok ${loyaltyNumber(maxDiscount)} TL)` : '';
  // Opens with the full stop that ends the first sentence. Without a minimum the text ends with no
  // stop: "Her 5. servisinizde %12,5 indirim".
  const counted = minOrder > 0 ? `. ${loyaltyNumber(minOrder)} TL ve üzeri işler sayılır.` : '';
  return `Her ${threshold}. servisinizde ${reward} indirim${most}${counted}`;
}

/** "Yayında · başlangıç 14.02.2025" */
export function loyaltyStatusLine(program: LoyaltyProgramInfo): string {
  const status = LoyaltyProgramInfo.paused(program) ? 'Duraklatıldı' : 'Yayında';
  return program.startedAt ? `${status} · başlangıç ${FormatUtils.date(program.startedAt)}` : status;
}

export function loyaltyStatsLine(overview: LoyaltyOverview): string | undefined {
  const { appliedLast30Days, nearRewardCount = 0, eligibleCount = 0 } = overview;
  // No count of applied rewards means no line at all, whereas a count of 0 is written out.
  if (appliedLast30Days === undefined) return undefined;
  const due = eligibleCount >= 1 ? ` · Ödülü bekleyen araç: ${eligibleCount}` : '';
  return `Son 30 günde uygulanan ödül: ${appliedLast30Days} · Ödüle 1 servis kalan araç: ${nearRewardCount}${due}`;
}

export function loyaltyEndConfirmText(overview: LoyaltyOverview): string {
  const { nearRewardCount = 0, eligibleCount = 0, graceDays } = overview;
  // Below 1, a general sentence takes the place of the number. With 3 near and 2 due, the text
  // names the 3 who lose their chance and the 2 who keep a reward for `graceDays` days.
  const lost =
    nearRewardCount < 1
      ? 'Programı bitirirseniz yeni ödül hakkı doğmaz.'
      : `Programı bitirirseniz ödüle 1 servis kalan ${nearRewardCount} aracın hakkı doğmayacak.`;
  const kept =
    eligibleCount >= 1
      ? ` Hakkı doğmuş ${eligibleCount} araç ödülünü ${graceDays} gün içinde açılan ilk işte kullanabilir.`
      : '';
  return `${lost}${kept} Uygulanmış indirimler geri alınmaz. Bitirilsin mi?`;
}
