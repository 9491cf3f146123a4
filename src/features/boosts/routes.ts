import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

/** Closed in this release: the guards lead from here to the inbox. */
export const routes: readonly Route[] = [
  page('/boosts', async () => (await import('./presentation/BoostScreen')).BoostScreen),
  page('/boosts/submissions', async () => (await import('./presentation/AdSubmissionsScreen')).AdSubmissionsScreen),
];
