import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

export const routes: readonly Route[] = [
  page('/shift', async () => (await import('./presentation/ShiftScreen')).ShiftScreen),
  page('/team/live', async () => (await import('./presentation/LiveTeamScreen')).LiveTeamScreen),
];
