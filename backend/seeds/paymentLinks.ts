import type { Row } from '../Row.ts';
import type { OrderRow } from './orders.ts';

export type PaymentLinkRow = Row & { readonly service_order_id: number; status: string };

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
      amount: order.labor_amount + order.parts_amount,
      currency: 'TRY',
      status: LINKED[order.status] ?? 'created',
      created_at: order.stages.at(-1)!.at,
      paid_at: null,
    })),
});
