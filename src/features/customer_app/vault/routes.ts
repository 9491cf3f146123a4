import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

export const routes: readonly Route[] = [
  page('/m/kasa', async () => (await import('./presentation/VaultScreen')).VaultScreen),
];
