import { owedOf, revenueOf } from '../orderAmounts.ts';
import type { Row } from '../Row.ts';
import type { OrderRow } from './orders.ts';

export type PaymentLinkRow = Row & {
  readonly service_order_id: number;
  readonly amount: number;
  /** What the order cost when the link was made, and what had been paid for it. */
  readonly price: number;
  readonly paid: number;
  status: string;
};

export const isAwaited = ({ status }: PaymentLinkRow): boolean => status === 'created' || status === 'opened';

const LINKED: Record<string, string> = { ready: 'opened', delivered: 'expired' };

/** Those who pay from afar got a link: for a finished vehicle, or for one that they took on account. */
export const paymentLinks = (orders: readonly OrderRow[]): { paymentLinks: PaymentLinkRow[] } => ({
  paymentLinks: orders
    .filter(({ status, payment_status }) => status === 'ready' || payment_status === 'open_account')
    .map((order) => ({
      id: order.id,
      business_id: order.business_id,
      service_order_id: order.id,
      url: `https://ravelo.example/ode/${order.id}k7m2`,
      amount: owedOf(order),
      price: revenueOf(order),
      paid: order.paid_amount,
      currency: 'TRY',
      status: LINKED[order.status] ?? 'created',
      created_at: order.stages.at(-1)!.at,
      paid_at: null,
    })),
});
