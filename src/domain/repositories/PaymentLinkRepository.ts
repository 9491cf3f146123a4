import type { PaymentLink } from '~/domain/entities/PaymentLink';

export interface PaymentLinkRepository {
  /** Another one than those that the user has `known` before. */
  createPaymentLink(orderId: string, amount: number, known?: readonly PaymentLink[]): Promise<PaymentLink>;
  getOrderPaymentLinks(orderId: string): Promise<PaymentLink[]>;
}
