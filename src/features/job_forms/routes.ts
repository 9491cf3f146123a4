import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

export const routes: readonly Route[] = [
  page(
    '/orders/:id/job-forms',
    async () => (await import('./presentation/OrderJobFormsScreen')).OrderJobFormsScreen,
    ({ params }) => ({ orderId: params.id }),
  ),
];
