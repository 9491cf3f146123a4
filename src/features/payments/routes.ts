import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page(
    '/orders/:id/payment',
    async () => (await import('./presentation/PaymentScreen')).PaymentScreen,
    ({ params }) => ({ id: params.id }),
  ),
];
