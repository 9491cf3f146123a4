/*
 * Words what the referral pages say about invitations, points and debts, and counts the referrals
 * that still stand. These are pure functions of their input, so the same data gives the same text
 * wherever it is shown. Amounts of points go through one formatter, which writes 1000 as 1.000.
 */
import { AppSettings } from '~/core/constants/AppSettings';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { Referral } from '~/domain/entities/Referral';
import type { ReferralReceived } from '~/domain/entities/ReferralOverview';
import type { ReferralProgress } from '~/domain/entities/ReferralProgress';

const { count } = FormatUtils;

/**
 * The keys are the states as the server names them. A state that is not listed here yields
 * undefined, and so no line.
 */
const vitrinLines = new Map([
  ['verified', 'Davet doğrulandı'],
  ['pending', 'Davet doğrulaması bekleniyor'],
  ['revoked', 'Davet doğrulaması geri alındı'],
  ['canceled', 'Davet iptal edildi'],
]);

/**
 * The order of the checks matters. Points already credited come first, then the case where none
 * are due, and what is left must be points still waiting. So 250 credited points are reported even
 * if others are pending.
 */
function welcomeLine({ welcomePoints, welcomePendingPoints }: ReferralReceived): string {
  if (welcomePoints > 0) return `+${count(welcomePoints)} hoş geldin puanı hesabınıza yazıldı.`;
  if (welcomePendingPoints < 1) return 'Hoş geldin puanı bu davet için verilmiyor.';
  return `Davet koşulları tamamlanınca +${count(welcomePendingPoints)} hoş geldin puanı yazılır.`;
}

export const ReferralTexts = {
  /** What the workshop sends to others. */
  share: (code: string): string =>
    "Dükkânda araç takibini Ravelo'ya taşıdım, plakayla her şey elimin altında. " +
    `Kaydolurken ${code} kodumu yazabilirsin: ${AppSettings.webSite}`,

  debtLine: (points: number): string =>
    `Geri alınan referans puanlarından ${count(points)} puan bakiyenizde yoktu; ` +
    'bu tutar sonraki kazançlarınızdan düşülecek.',

  receivedLine: (received: ReferralReceived): string =>
    (received.code ? `Kod: ${received.code}. ` : '') + welcomeLine(received),

  /** How an invited workshop is getting on, line by line. */
  referralLines({ createdAt, pointsEarned, awaitingPurchase, vitrinState = '' }: Referral): string[] {
    // Begins with its own separator, so it can be joined straight to the date: 250 points add ' •
    // Kazanılan: +250 puan' and 0 adds nothing.
    const earned = pointsEarned > 0 ? ` • Kazanılan: +${count(pointsEarned)} puan` : '';
    const lines = [
      `Davet: ${FormatUtils.date(createdAt)}${earned}`,
      awaitingPurchase && 'Puan, davet koşulları tamamlanınca açılır',
      vitrinLines.get(vitrinState),
    ];
    // Drops the false left by awaitingPurchase and the undefined left by an unknown or absent
    // state. The date line always remains.
    return lines.filter((line) => typeof line === 'string');
  },
};

/**
 * Counts pending referrals as well as completed ones: of three with one canceled, two are left.
 */
export const activeReferralCount = (referrals: readonly Referral[]): number =>
  referrals.filter(({ status }) => status !== 'canceled').length;

/**
 * With 2 remaining, 2500 points and a target of 5 it reads '2 başarılı referans daha: +2.500 bonus
 * puan (hedef 5)'.
 */
export const progressCaption = ({ remaining, points, nextTarget }: ReferralProgress): string =>
  `${remaining} başarılı referans daha: +${count(points)} bonus puan (hedef ${nextTarget})`;
