import { list, one } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { PaymentLink } from '~/domain/entities/PaymentLink';
import type { PaymentLinkRepository } from '~/domain/repositories/PaymentLinkRepository';
import { api } from './requests';

export class ApiPaymentLinkRepository implements PaymentLinkRepository {
  async createPaymentLink(orderId: string, amount: number) {
    return PaymentLink.fromJson(one(await api.post(path`/service-orders/${orderId}/payment-links`, { amount })));
  }

  async getOrderPaymentLinks(orderId: string) {
    return list(await api.get(path`/service-orders/${orderId}/payment-links`)).map(PaymentLink.fromJson);
  }
}
