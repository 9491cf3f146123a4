/*
 * Ties '/board' to BoardScreen, whose module is imported only when the loader runs.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  page('/board', async () => (await import('./presentation/BoardScreen')).BoardScreen),
];
