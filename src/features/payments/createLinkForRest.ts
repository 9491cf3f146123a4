import type { Container } from '~/core/container';
import { MessageError } from '~/core/utils/errors';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import type { PaymentLink } from '~/domain/entities/PaymentLink';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { createPaymentLinkProvider } from './createPaymentLinkProvider';

/** Makes a payment link, unless a colleague has taken money for the order since the member has seen it. */
export async function createLinkForRest(
  container: Container,
  seen: ServiceOrder,
  amount: number,
): Promise<PaymentLink> {
  const now = await container.read(serviceOrderRepositoryProvider).findOrder(seen.id);
  const remaining = now && ServiceOrder.remainingAmount(now);
  if (remaining !== undefined && remaining !== ServiceOrder.remainingAmount(seen)) {
    throw new MessageError(`Kalan tutar bu arada değişti: ${FormatUtils.tl(remaining)}`);
  }
  return container.read(createPaymentLinkProvider)({ orderId: seen.id, amount });
}
