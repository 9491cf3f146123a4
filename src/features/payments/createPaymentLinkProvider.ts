import { paymentLinkRepositoryProvider } from '~/data/providers/paymentLinkRepositoryProvider';
import { memberWish } from '~/features/providers/memberWish';

export const createPaymentLinkProvider = memberWish(
  'createPaymentLink',
  paymentLinkRepositoryProvider,
  (links, { orderId, amount }: { orderId: string; amount: number }, idempotencyKey) =>
    links.createPaymentLink(orderId, amount, { idempotencyKey }),
);
