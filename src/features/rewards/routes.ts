import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page('/rewards/points', async () => (await import('./presentation/RewardPointsScreen')).RewardPointsScreen),
  page('/rewards/shop', async () => (await import('./presentation/RewardShopScreen')).RewardShopScreen),
  page(
    '/rewards/redemptions',
    async () => (await import('./presentation/RewardRedemptionsScreen')).RewardRedemptionsScreen,
  ),
];
