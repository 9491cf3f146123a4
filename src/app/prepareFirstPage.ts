import type { Container } from '~/core/container';
import type { AppRouter } from '~/core/router/AppRouter';
import { idle } from '~/core/utils/idle';
import { expectsMember } from '~/features/auth/AuthController';
import { appModeProvider } from '~/features/customer_app/app_mode/appModeProvider';
import { routerProvider } from './router/routerProvider';

/** That nobody is signed in is mostly known sooner. */
const SPLASH_AFTER_MS = 500;

const untilSplashIsLeft = ({ stack }: AppRouter) =>
  new Promise<void>((resolve) => {
    stack.listen(() => resolve());
    setTimeout(resolve, SPLASH_AFTER_MS);
  });

/**
 * Spares people a splash that would only hold up the page after it. Where the server has to be asked first, the code of that
 * page comes meanwhile.
 */
export async function prepareFirstPage(container: Container): Promise<void> {
  const isMember = await expectsMember();
  const router = container.read(routerProvider);
  const { mode = isMember ? 'business' : 'customer' } = container.read(appModeProvider);
  if (isMember) {
    void idle().then(() => router.preload(mode === 'customer' ? '/m' : '/dashboard'));
    return;
  }
  if (mode === 'customer') router.preload('/m');
  await untilSplashIsLeft(router);
}
