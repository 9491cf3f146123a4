import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';

export const routes: readonly Route[] = [
  page('/support', async () => (await import('./presentation/SupportScreen')).SupportScreen),
  page('/support/live', async () => (await import('./presentation/LiveChatScreen')).LiveChatScreen),
];
