/*
 * Registers the part request page, whose screen is imported on demand.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page('/part-requests', async () => (await import('./presentation/PartRequestsScreen')).PartRequestsScreen),
];
