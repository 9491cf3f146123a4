import { paymentLinkRepositoryProvider } from '~/data/providers/paymentLinkRepositoryProvider';
import { recordData } from '~/features/providers/serverData';

export const orderPaymentLinksProvider = recordData(
  'orderPaymentLinks',
  paymentLinkRepositoryProvider,
  (links, orderId) => links.getOrderPaymentLinks(orderId),
);
