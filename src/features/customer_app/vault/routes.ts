import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page('/m/kasa', async () => (await import('./presentation/VaultScreen')).VaultScreen),
];
