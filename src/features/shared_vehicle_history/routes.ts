/*
 * Maps two addresses to their screens, each behind a dynamic import. The plate is optional and
 * comes from the query.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page(
    '/shared-history',
    async () => (await import('./presentation/SharedHistoryScreen')).SharedHistoryScreen,
    ({ query }) => ({ plate: query.plate }),
  ),
  page(
    '/shared-history/ayarlar',
    async () => (await import('./presentation/SharedHistorySettingsScreen')).SharedHistorySettingsScreen,
  ),
];
