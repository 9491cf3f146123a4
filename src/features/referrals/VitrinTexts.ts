import { clamp } from '~/core/utils/clamp';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { Moment } from '~/core/utils/moment';
import type { VitrinReferralRules, VitrinReferralSummary } from '~/domain/entities/VitrinReferralSummary';

const MONTH = 30;

/** How far the workshop is on its way to the next reward, whatever the server leaves out. */
export function vitrinMilestone(summary: VitrinReferralSummary): { done: number; target: number } {
  const { milestoneTarget, milestoneEvery, milestoneProgress, rules } = summary;
  const target = [milestoneTarget, milestoneEvery].find((n) => n >= 1) ?? Math.max(0, rules.milestoneEvery);
  return { done: clamp(milestoneProgress, 0, target), target };
}

export const VitrinTexts = {
  /** 60 days are "2 ay", 45 stay "45 gün". */
  span: (days: number): string => (days > 0 && days % MONTH === 0 ? `${days / MONTH} ay` : `${days} gün`),

  inviteBody: ({ featuredDaysPerVerified, milestoneEvery, milestoneVitrinDays }: VitrinReferralRules): string =>
    `Davet ettiğin dükkân doğrulanınca ${featuredDaysPerVerified} gün Ana Sayfa Vitrini kazanırsın. ` +
    `Her ${milestoneEvery} doğrulanmış davette ${VitrinTexts.span(milestoneVitrinDays)} Vitrin hediye.`,

  milestonePointsNote: (points: number): string =>
    `Hesabınızda bu ödül ${FormatUtils.count(points)} puan olarak yazılır.`,

  progress: ({ done, target }: { done: number; target: number }): string => `${done}/${target} doğrulanmış davet`,

  nextMilestone: (invitations: number): string => `Bir sonraki ödüle ${invitations} doğrulanmış davet kaldı.`,

  pending: (invitations: number): string => `Doğrulama bekleyen davet: ${invitations}`,

  featuredBalance: (days: number): string => `Kullanılabilir: ${days} gün`,

  featuredTotals: ({ earned, used }: { earned: number; used: number }): string =>
    `Kazanılan ${earned} gün · kullanılan ${used} gün`,

  featuredExpiring: (days: number, end: Moment): string => `${days} gün ${FormatUtils.date(end)} tarihinde sona erer.`,

  rule: (waitDays: number): string =>
    'Davet sayılması için davet ettiğin dükkân kodunla kayıt olur, ekibimiz telefonunu doğrular, vitrini yayına girer ' +
    `ve kayıttan sonra ${waitDays} gün açık kalır. Kendi işletmeni davet edemezsin.`,

  shareText: (link: string): string =>
    `Sanayide dükkânımı Ravelo'da buluyorlar. Sen de vitrinini aç, müşteriler seni de bulsun: ${link}`,
};
