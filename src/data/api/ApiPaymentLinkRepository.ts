import { list, one } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { PaymentLink } from '~/domain/entities/PaymentLink';
import type { CreateOptions } from '~/domain/repositories/CreateOptions';
import type { PaymentLinkRepository } from '~/domain/repositories/PaymentLinkRepository';
import { creates } from './acts';
import { api } from './requests';

export class ApiPaymentLinkRepository implements PaymentLinkRepository {
  async createPaymentLink(orderId: string, amount: number, { idempotencyKey }: CreateOptions = {}) {
    const links = path`/service-orders/${orderId}/payment-links`;
    return PaymentLink.fromJson(one(await api.post(links, { amount }, creates(idempotencyKey))));
  }

  async getOrderPaymentLinks(orderId: string) {
    return list(await api.get(path`/service-orders/${orderId}/payment-links`)).map(PaymentLink.fromJson);
  }
}
