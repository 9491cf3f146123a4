import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page('/settings/closures', async () => (await import('./presentation/ClosuresScreen')).ClosuresScreen),
];
