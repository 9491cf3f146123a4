/*
 * Lists the addresses of the job pool's pages and how each turns its address into props. The
 * screens are imported dynamically, so their code loads only when a page is asked for.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

/**
 * The last entry sits under /settings, although its screen belongs to this folder.
 */
export const routes: readonly Route[] = [
  page('/job-pool', async () => (await import('./presentation/JobPoolScreen')).JobPoolScreen),
  {
    ...page(
      '/job-pool/new',
      async () => (await import('./presentation/JobPoolPostScreen')).JobPoolPostScreen,
      ({ query: { vehicleId } }) => ({ vehicleId }),
    ),
    beginsRecord: () => true,
  },
  page('/job-pool/circle', async () => (await import('./presentation/JobPoolCircleScreen')).JobPoolCircleScreen),
  page(
    '/job-pool/leads/:id',
    async () => (await import('./presentation/JobPoolLeadDetailScreen')).JobPoolLeadDetailScreen,
    ({ params: { id } }) => ({ key: id, leadId: id }),
  ),
  page(
    '/settings/service-districts',
    async () => (await import('./presentation/JobPoolServiceDistrictsScreen')).JobPoolServiceDistrictsScreen,
  ),
];
