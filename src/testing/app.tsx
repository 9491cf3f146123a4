import { StrictMode } from 'react';
import { expect, onTestFinished } from 'vitest';
import { render } from 'vitest-browser-react';
import { RaveloApp } from '~/app/RaveloApp';
import { routerProvider } from '~/app/router/routerProvider';
import { routes } from '~/app/router/routes';
import { routesProvider } from '~/app/router/routesProvider';
import { installProbe, openAddress } from '~/app/startApp';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { followSteps } from './followSteps';
import { followWorkers } from './followWorkers';
import { type SessionOptions, startSession } from './session';

interface AppOptions extends SessionOptions {
  /** The page to go to once the app has started. */
  at?: string;
  /** The address that the app is opened with, as after a reload. */
  address?: string;
  /** Which half of the app was used last: none on a phone that nobody has used yet. */
  mode?: 'business' | 'customer' | 'none';
  /** Whether the staff knows the app, or is shown around. */
  tours?: 'due' | 'seen';
}

/**
 * Starts the whole app, as people get it, against a backend of its own.
 *
 * Act by role and name (`app.screen.getByRole('button', { name: 'Giriş Yap' }).click()`), then check what the user sees
 * and what the backend received (`app.world.requests`).
 */
export async function startApp({ at, address = '/', mode = 'business', tours = 'seen', ...options }: AppOptions = {}) {
  // Called last: until then, the app may take another.
  onTestFinished(followSteps());
  const session = startSession(options);
  onTestFinished(followWorkers());
  if (tours === 'due') session.world.tours.clear();
  session.phone.preferences.entries.set('ravelo_app_mode', mode);
  installProbe();
  const { container } = session;
  container.read(routesProvider.controller).state = routes;
  openAddress(container, address);
  const screen = await render(
    <StrictMode>
      <RaveloApp container={container} />
    </StrictMode>,
  );
  onTestFinished(() => screen.unmount());
  await expect.poll(() => container.read(authControllerProvider).initializing).toBe(false);
  const router = container.read(routerProvider);
  await expect.poll(() => router.current?.path).not.toBe('/splash');
  // The services of the app's root come a moment after its first page.
  await expect.poll(() => session.phone.shortcuts.isHeard, { interval: 5 }).toBe(true);
  if (at) router.go(at);
  return { ...session, screen, router };
}

/**
 * Has the phone end an app that lies behind its camera, or the gallery, and start it anew on the page that was open.
 * Without `chooser.staysOpen` the user has come back before that.
 */
export async function restartApp(app: Awaited<ReturnType<typeof startApp>>, options: AppOptions) {
  const { router, screen, container, phone, world } = app;
  phone.hide();
  await app.atRest();
  const address = router.current?.location;
  // An app that is ended tidies nothing.
  const [stored, files] = [[...phone.secureStore.entries], [...phone.keptFiles.files]];
  const preferences = [...phone.preferences.entries];
  await screen.unmount();
  container.dispose();
  return startApp({ address, world, stored, preferences, files, ...options });
}
