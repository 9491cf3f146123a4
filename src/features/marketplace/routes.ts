/*
 * Ties two paths to their screens, each imported only when its loader is called.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page('/marketplace', async () => (await import('./presentation/MarketplaceScreen')).MarketplaceScreen),
  page('/vitrin-rehberi', async () => (await import('./presentation/VitrinSetupGuideScreen')).VitrinSetupGuideScreen),
];
