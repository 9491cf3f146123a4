/*
 * Gives the devices page its address; the screen's module loads on demand.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page('/devices', async () => (await import('./presentation/DevicesScreen')).DevicesScreen),
];
