/*
 * Maps the address of an order's job forms to their screen, which is imported only when its loader
 * runs, and hands over the id from the path as orderId.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page(
    '/orders/:id/job-forms',
    async () => (await import('./presentation/OrderJobFormsScreen')).OrderJobFormsScreen,
    ({ params }) => ({ orderId: params.id }),
  ),
];
