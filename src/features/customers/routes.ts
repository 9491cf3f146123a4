/*
 * Maps the customer paths to their screens, each imported when its loader is called.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

/**
 * Shared by the new and edit routes; the new one passes no customerId, which makes the form start
 * blank.
 */
const form = async () => (await import('./presentation/CustomerFormScreen')).CustomerFormScreen;

export const routes: readonly Route[] = [
  page('/customers', async () => (await import('./presentation/CustomersListScreen')).CustomersListScreen),
  { ...page('/customers/new', form), beginsRecord: () => true },
  page('/customers/:id/edit', form, ({ params }) => ({ customerId: params.id })),
  page(
    '/customers/:id',
    async () => (await import('./presentation/CustomerDetailScreen')).CustomerDetailScreen,
    ({ params }) => ({ customerId: params.id }),
  ),
];
