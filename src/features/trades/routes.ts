import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

export const routes: readonly Route[] = [
  page('/settings/trades', async () => (await import('./presentation/TradeChangeScreen')).TradeChangeScreen),
];
