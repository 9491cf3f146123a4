import { expect, onTestFinished, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { RaveloApp } from '~/app/RaveloApp';
import { routerProvider } from '~/app/router/routerProvider';
import { routes } from '~/app/router/routes';
import { routesProvider } from '~/app/router/routesProvider';
import { startSession } from '~/testing/session';

test('a phone that never tells which side was used last still opens the app after 15 seconds', async () => {
  const { container, phone } = startSession();
  phone.preferences.text = () => new Promise(() => {});
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  container.read(routesProvider.controller).state = routes;
  const screen = await render(<RaveloApp container={container} />);
  await expect.element(screen.getByRole('progressbar')).toBeVisible();
  const router = container.read(routerProvider);

  await vi.advanceTimersByTimeAsync(14_900);
  expect(router.current?.path).toBe('/splash');
  await vi.advanceTimersByTimeAsync(200);
  expect(router.current?.path).toBe('/m');
});
