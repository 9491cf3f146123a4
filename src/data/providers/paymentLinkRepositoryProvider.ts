/*
 * Provides the payment link repository, hiding which class implements the domain interface from
 * the code that uses it.
 */
import { provider } from '~/core/container';
import { ApiPaymentLinkRepository } from '~/data/api/ApiPaymentLinkRepository';
import type { PaymentLinkRepository } from '~/domain/repositories/PaymentLinkRepository';

export const paymentLinkRepositoryProvider = provider((): PaymentLinkRepository => new ApiPaymentLinkRepository(), {
  name: 'paymentLinkRepository',
});
