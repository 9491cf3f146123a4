import type { PaymentLink } from '~/domain/entities/PaymentLink';

export interface PaymentLinkRepository {
  createPaymentLink(orderId: string, amount: number): Promise<PaymentLink>;
  getOrderPaymentLinks(orderId: string): Promise<PaymentLink[]>;
}
