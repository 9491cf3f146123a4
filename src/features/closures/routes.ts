import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

export const routes: readonly Route[] = [
  page('/settings/closures', async () => (await import('./presentation/ClosuresScreen')).ClosuresScreen),
];
