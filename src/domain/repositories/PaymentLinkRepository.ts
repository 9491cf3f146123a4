import type { PaymentLink } from '~/domain/entities/PaymentLink';
import type { CreateOptions } from './CreateOptions';

export interface PaymentLinkRepository {
  createPaymentLink(orderId: string, amount: number, options?: CreateOptions): Promise<PaymentLink>;
  getOrderPaymentLinks(orderId: string): Promise<PaymentLink[]>;
}
