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
