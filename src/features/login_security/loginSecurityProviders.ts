/*
 * Makes three reads of the login security repository available as named server data. Screens watch
 * them, and invalidating one, as after an answered approval, has it asked for anew.
 */
import { loginSecurityRepositoryProvider } from '~/data/providers/loginSecurityRepositoryProvider';
import { openData } from '~/features/providers/serverData';

export const activeSessionsProvider = openData('activeSessions', loginSecurityRepositoryProvider, (security) =>
  security.sessions(),
);

export const pendingApprovalsProvider = openData('pendingApprovals', loginSecurityRepositoryProvider, (security) =>
  security.pendingApprovals(),
);

export const loginSecuritySettingsProvider = openData(
  'loginSecuritySettings',
  loginSecurityRepositoryProvider,
  (security) => security.securitySettings(),
);
