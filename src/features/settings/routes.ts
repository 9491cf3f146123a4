/*
 * Registers the settings page, which belongs to the business tab, and two pages below it; each
 * screen is imported only when its loader runs.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  { ...page('/settings', async () => (await import('./presentation/SettingsScreen')).SettingsScreen), tab: 'business' },
  page(
    '/settings/notifications',
    async () => (await import('./presentation/NotificationSettingsScreen')).NotificationSettingsScreen,
  ),
  page('/settings/storage', async () => (await import('./presentation/StorageScreen')).StorageScreen),
];
