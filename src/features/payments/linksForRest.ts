import type { Container } from '~/core/container';
import { paymentLinkRepositoryProvider } from '~/data/providers/paymentLinkRepositoryProvider';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import type { PaymentLink } from '~/domain/entities/PaymentLink';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { restHasChanged } from './checkAskedAmount';
import { orderPaymentLinksProvider } from './orderPaymentLinksProvider';

/** Makes payment links, each unless a colleague has taken money since the member was last told what remains. */
export function linksForRest(container: Container, order: ServiceOrder): (amount: number) => Promise<PaymentLink> {
  let told = ServiceOrder.remainingAmount(order);
  return async (amount) => {
    const now = await container.read(serviceOrderRepositoryProvider).findOrder(order.id);
    const remaining = now && ServiceOrder.remainingAmount(now);
    if (remaining !== undefined && remaining !== told) {
      told = remaining;
      throw restHasChanged(remaining);
    }
    const known = container.read(orderPaymentLinksProvider(order.id)).value;
    return container.read(paymentLinkRepositoryProvider).createPaymentLink(order.id, amount, known);
  };
}
