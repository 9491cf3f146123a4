/*
 * Registers the trade settings page, whose screen is fetched by dynamic import.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page('/settings/trades', async () => (await import('./presentation/TradeChangeScreen')).TradeChangeScreen),
];
