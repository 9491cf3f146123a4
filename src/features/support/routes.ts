/*
 * Ties the two support paths to their screens, whose code is imported only on demand.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page('/support', async () => (await import('./presentation/SupportScreen')).SupportScreen),
  page('/support/live', async () => (await import('./presentation/LiveChatScreen')).LiveChatScreen),
];
