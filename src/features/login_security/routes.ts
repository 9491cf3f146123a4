/*
 * Binds the login security paths to their screens, importing a screen's module when its function
 * is called.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

/**
 * The paths are repeated as `opens` in `securityTiles`, so a path changed here must be changed
 * there too.
 */
export const routes: readonly Route[] = [
  page('/panel-connect', async () => (await import('./presentation/PanelConnectScreen')).PanelConnectScreen),
  page('/security/approvals', async () => (await import('./presentation/LoginApprovalsScreen')).LoginApprovalsScreen),
  page('/security/sessions', async () => (await import('./presentation/ActiveSessionsScreen')).ActiveSessionsScreen),
  page(
    '/security/web-login',
    async () => (await import('./presentation/WebLoginSettingsScreen')).WebLoginSettingsScreen,
  ),
];
