/*
 * Turns the day's limit and use into two texts for the board: how much is used, and why nothing
 * more can be opened.
 */
import type { PartRequestsData } from '~/domain/entities/PartRequest';

type Quota = Pick<PartRequestsData, 'dailyLimit' | 'usedToday'>;

/** How much of the day's quota is used. */
export function partRequestQuotaLine({ dailyLimit, usedToday }: Quota): string | undefined {
  // A limit below 1 gets no line, as `partRequestQuotaBlock` has a sentence for that case.
  if (dailyLimit === undefined || dailyLimit < 1) return undefined;
  return `Bugün ${usedToday}/${dailyLimit} ilan (günlük hakkınız).`;
}

/** Why the workshop can open no request now. */
export function partRequestQuotaBlock({ dailyLimit, usedToday }: Quota): string | undefined {
  if (dailyLimit === undefined) return undefined;
  if (dailyLimit < 1) {
    return 'Parça ağına ilan vermek hesabınızda kapalı. Diğer ustaların ilanlarına yanıt verebilirsiniz.';
  }
  // With a limit of 3, the third request still passes at 2 used; at 3 used the block appears.
  if (usedToday < dailyLimit) return undefined;
  return `Bugünkü ilan hakkınız doldu (${usedToday}/${dailyLimit}). Yarın yeniden ilan verebilirsiniz.`;
}
