import { FormatUtils } from '~/core/utils/FormatUtils';
import { sumOf } from '~/core/utils/sumOf';
import { type PricedOrder, ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { PaymentStatus } from '~/domain/enums/PaymentStatus';

export type PaymentAmount = 'laborAmount' | 'partsAmount' | 'discountAmount' | 'paidAmount';

/** What a member has entered about the payment of an order. Whatever is absent stays as the order has it. */
export interface PaymentChanges extends Partial<Pick<PricedOrder, PaymentAmount | 'paymentMethod' | 'paymentNote'>> {
  readonly openAccount?: boolean;
}

export function withPayment(order: PricedOrder, { openAccount, ...entered }: PaymentChanges): PricedOrder {
  const isAboutMoney = openAccount !== undefined || Object.keys(entered).some((field) => field !== 'paymentNote');
  // The server may know more of how it was paid than the app does.
  if (!isAboutMoney) return { ...order, ...entered };
  const changed: PricedOrder = { ...order, paymentMethod: order.paymentMethod ?? 'cash', ...entered };
  const isOpenAccount = openAccount ?? order.paymentStatus === 'openAccount';
  return { ...changed, paymentStatus: isOpenAccount ? 'openAccount' : statusByAmounts(changed) };
}

function statusByAmounts(order: PricedOrder): PaymentStatus {
  if (ServiceOrder.totalAmount(order) === 0 || order.paidAmount <= 0) return 'unpaid';
  return ServiceOrder.remainingAmount(order) === 0 ? 'paid' : 'partiallyPaid';
}

/**
 * Says what is hardly meant: a discount that leaves nothing to pay, more money than the order costs, or what has just
 * come in place of all that was paid so far.
 */
export function doubtIn(entered: PricedOrder, typed: PaymentChanges, paidBefore: number): string | undefined {
  const { laborAmount, partsAmount, discountAmount, paidAmount } = entered;
  const price = sumOf([laborAmount, partsAmount]);
  const total = ServiceOrder.totalAmount(entered);
  if (typed.discountAmount && total < 1) {
    return `İndirim ${FormatUtils.tl(discountAmount)}, işçilik ve parça ${FormatUtils.tl(price)}.`;
  }
  // People leave out the kuruş, or round them up.
  const comesTo = (sum: number) => Math.abs(paidAmount - sum) < 1;
  // Before there is a price, any sum may be paid in advance.
  const isPriced = price > 0;
  if (typed.paidAmount === undefined || (isPriced && comesTo(total))) return undefined;
  const isTooMuch = isPriced && paidAmount > total;
  const isOnlyLast = paidBefore > 0 && (paidAmount < paidBefore + 1 || comesTo(total - paidBefore));
  if (!isTooMuch && !isOnlyLast) return undefined;
  const received = FormatUtils.tl(sumOf([paidAmount, -paidBefore])).replace('-', '−');
  return `Şimdi alınan ${received}. Ödenenlerin toplamı ${FormatUtils.tl(paidAmount)}, iş emrinin tutarı ${FormatUtils.tl(total)}.`;
}
