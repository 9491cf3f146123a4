/*
 * Turns an order's loyalty state into the banner staff see: its text, its tone and the action it
 * offers. The state picks one of three builders, and the right to edit payments decides whether an
 * action goes with it. Nothing is fetched or changed here; the component carries out the action.
 */
import type { OrderLoyalty } from '~/domain/entities/OrderLoyalty';
import { loyaltyMoney } from './loyaltyNumbers';

export type LoyaltyBannerTone = 'muted' | 'reward' | 'applied';
export type LoyaltyBannerAction = 'apply' | 'revert';

export interface LoyaltyBanner {
  readonly tone: LoyaltyBannerTone;
  readonly text: string;
  readonly action?: LoyaltyBannerAction;
  /** Below the action. */
  readonly note?: string;
  /** Below the text. */
  readonly warning?: string;
}

/** What staff are told of an order's place in the loyalty programme; none when there is nothing to tell. */
export function loyaltyOrderBanner(
  loyalty: OrderLoyalty | undefined,
  canEditPayments: boolean,
): LoyaltyBanner | undefined {
  // A missing `loyalty` or any other state falls through to `undefined`, which means no banner.
  if (loyalty?.state === 'eligible') return canEditPayments ? dueReward(loyalty) : REWARD_FOR_OTHERS;
  if (loyalty?.state === 'progress') return progress(loyalty);
  if (loyalty?.state === 'applied') return appliedReward(loyalty, canEditPayments);
  return undefined;
}

/**
 * Stands below the function that uses it, which works because it is read when that function is
 * called, after the module has loaded.
 */
const REWARD_FOR_OTHERS: LoyaltyBanner = {
  tone: 'reward',
  text: 'Bu araç sadakat ödülü kazandı. İndirimi «Tahsilat alma ve düzenleme» yetkisi olan biri uygular.',
};

/**
 * Optional parts are empty strings when their value is missing, and bring their own spaces and
 * full stops. Visit 5, reward "%10" and preview 460 give "bu araç 5. servisinde. … %10 indirim
 * hakkı var (… ₺460)."
 */
function dueReward({ visitNumber, reward = '', discountPreview, grace }: OrderLoyalty): LoyaltyBanner {
  const visit = visitNumber === undefined ? '' : `bu araç ${visitNumber}. servisinde. `;
  const preview =
    discountPreview === undefined ? '' : ` (bugünkü işçilik + parça toplamına göre ${loyaltyMoney(discountPreview)})`;
  const kept = grace ? ' Program duraklatıldı ya da bitti; bu hak doğduğu için korunuyor.' : '';
  return {
    tone: 'reward',
    text: `Sadakat ödülü: ${visit}Programınıza göre bu işte ${reward} indirim hakkı var${preview}.${kept}`,
    action: 'apply',
    note: 'İndirim uygulandığı andaki tutardan hesaplanır; tutar sonradan değişirse geri alıp yeniden uygulayın.',
  };
}

/**
 * Compares with `undefined`, so zero visits still read "0/4"; with either number missing there is
 * no banner.
 */
function progress({ visits, needed }: OrderLoyalty): LoyaltyBanner | undefined {
  if (visits === undefined || needed === undefined) return undefined;
  return { tone: 'muted', text: `Sadakat: ${visits}/${needed} servis tamamlandı.` };
}

function appliedReward(loyalty: OrderLoyalty, canEditPayments: boolean): LoyaltyBanner {
  const { discount, expectedDiscount, stale, canRevert } = loyalty;
  const amount = discount === undefined ? '' : `: ${loyaltyMoney(discount)}`;
  // A stale discount warns only when the new amount is known, since the sentence has to name it.
  const warning =
    stale && expectedDiscount !== undefined
      ? `Tutar değişti: bugünkü toplama göre indirim ${loyaltyMoney(expectedDiscount)} olurdu. Geri alıp yeniden uygulayabilirsiniz.`
      : undefined;
  // Reverting takes both the right to edit payments and the order's own `canRevert`. Without them
  // the text and warning stay and the button goes.
  return {
    tone: 'applied',
    text: `Sadakat indirimi uygulandı${amount}.`,
    action: canEditPayments && canRevert ? 'revert' : undefined,
    warning,
  };
}
