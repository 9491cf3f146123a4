/*
 * Creates payment links for an order and lists those it has. A link that was just created is told
 * from older ones by its amount and by an address the caller did not know yet.
 */
import { decimal, type JsonObject, list, one } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { PaymentLink } from '~/domain/entities/PaymentLink';
import type { PaymentLinkRepository } from '~/domain/repositories/PaymentLinkRepository';
import { readList } from './readList';
import { api } from './requests';
import { makes } from './takes';

export class ApiPaymentLinkRepository implements PaymentLinkRepository {
  async createPaymentLink(orderId: string, amount: number, known?: readonly PaymentLink[]) {
    const links = path`/service-orders/${orderId}/payment-links`;
    // Without known every link counts as known, so none is mistaken for the new one. With one
    // known link of 500 and two of 500 on the server, the lookup picks the second.
    const isKnown = ({ url }: JsonObject) => known?.some((link) => link.url === url) ?? true;
    const find = async () =>
      list(await api.get(links)).find((link) => decimal(link.amount) === amount && !isKnown(link));
    return PaymentLink.fromJson(one(await api.post(links, { amount }, makes(find))));
  }

  async getOrderPaymentLinks(orderId: string) {
    return readList(await api.get(path`/service-orders/${orderId}/payment-links`), PaymentLink.fromJson);
  }
}
