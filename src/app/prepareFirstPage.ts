import type { Container } from '~/core/container';
import { idle } from '~/core/utils/idle';
import { expectedMember } from '~/features/auth/AuthController';
import { appModeProvider } from '~/features/customer_app/app_mode/appModeProvider';
import { routerProvider } from './router/routerProvider';

/** That nobody is signed in is mostly known sooner. */
const SPLASH_AFTER_MS = 500;

/** Over once nobody would gain from waiting for the page after the splash. */
async function untilSplashMayBeDrawn(container: Container): Promise<void> {
  const router = container.read(routerProvider);
  const splashIsLeft = new Promise<void>((resolve) => router.stack.listen(() => resolve()));
  const isMember = (await expectedMember()) !== undefined;
  const { mode = isMember ? 'business' : 'customer' } = container.read(appModeProvider);
  if (isMember) {
    void idle().then(() => router.preload(mode === 'customer' ? '/m' : '/dashboard'));
    return;
  }
  if (mode === 'customer') router.preload('/m');
  await splashIsLeft;
}

/**
 * Spares people a splash that would only hold up the page after it. Where the server has to be asked first, the code of
 * that page comes meanwhile.
 */
export async function prepareFirstPage(container: Container): Promise<void> {
  const isLate = new Promise<void>((resolve) => setTimeout(resolve, SPLASH_AFTER_MS));
  await Promise.race([untilSplashMayBeDrawn(container), isLate]);
}
