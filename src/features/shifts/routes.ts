import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page('/shift', async () => (await import('./presentation/ShiftScreen')).ShiftScreen),
  page('/team/live', async () => (await import('./presentation/LiveTeamScreen')).LiveTeamScreen),
];
