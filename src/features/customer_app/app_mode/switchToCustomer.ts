import type { AppContext } from '~/core/router';
import { appModeProvider } from './appModeProvider';

/** The staff session stays open meanwhile. */
export async function switchToCustomer(context: AppContext): Promise<void> {
  await context.container.read(appModeProvider.controller).set('customer');
  if (context.mounted) context.router.go('/m');
}
