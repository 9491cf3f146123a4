import type { Route } from '~/core/router/routes';
import { listOf, onlyText } from '~/core/utils/json';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page(
    '/orders/:id/work-items',
    async () => (await import('./presentation/OrderWorkItemsScreen')).OrderWorkItemsScreen,
    ({ params }) => ({ orderId: params.id }),
  ),
  page(
    '/orders/:id/tasks',
    async () => (await import('./presentation/OrderTasksScreen')).OrderTasksScreen,
    ({ params }) => ({ orderId: params.id }),
  ),
  page(
    '/orders/:id/parts',
    async () => (await import('./presentation/OrderPartsScreen')).OrderPartsScreen,
    ({ params }) => ({ orderId: params.id }),
  ),
  page(
    '/orders/:id/approvals',
    async () => (await import('./presentation/OrderApprovalsScreen')).OrderApprovalsScreen,
    // Whoever leads here may hand along what there is to approve.
    ({ params, extra }) => ({ orderId: params.id, suggestedNames: listOf(extra, onlyText) }),
  ),
];
