import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

export const routes: readonly Route[] = [
  page('/loyalty', async () => (await import('./presentation/LoyaltyScreen')).LoyaltyScreen),
];
