import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

export const routes: readonly Route[] = [
  page('/marketplace', async () => (await import('./presentation/MarketplaceScreen')).MarketplaceScreen),
  page('/vitrin-rehberi', async () => (await import('./presentation/VitrinSetupGuideScreen')).VitrinSetupGuideScreen),
];
