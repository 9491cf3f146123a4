import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

export const routes: readonly Route[] = [
  page(
    '/orders/:id/payment',
    async () => (await import('./presentation/PaymentScreen')).PaymentScreen,
    ({ params }) => ({ id: params.id }),
  ),
];
