import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page('/loyalty', async () => (await import('./presentation/LoyaltyScreen')).LoyaltyScreen),
];
