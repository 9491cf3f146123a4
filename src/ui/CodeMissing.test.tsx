import { expect, onTestFinished, test, vi } from 'vitest';
import { NetworkStatus } from '~/core/network/NetworkStatus';
import { lazyScreen } from '~/core/router/lazyScreen';
import type { Shell } from '~/core/router/routes';
import { installPlatform, platform } from '~/platform';
import { renderInApp } from '~/testing/renderInApp';
import { settled } from '~/testing/settled';
import { ComingPage } from './ComingPage';

const Unreachable = lazyScreen(() => Promise.reject(new TypeError('Failed to fetch dynamically imported module')));
const page = <Unreachable />;

test('a page whose code is missing starts the app anew, and asks first where something may have been typed', async () => {
  const { screen, router } = await renderInApp(page);
  const restart = vi.fn();
  installPlatform({ lifecycle: { ...platform.lifecycle, restart } });
  const reload = () => screen.getByRole('button', { name: 'Yeniden yükle' }).last().click();
  await reload();
  expect(restart).toHaveBeenCalledTimes(1);

  void router.pushPage(page);
  await reload();
  await expect.element(screen.getByText('Açık sayfalarda yazılıp kaydedilmeyenler silinir.')).toBeVisible();
  expect(restart).toHaveBeenCalledTimes(1);
  await reload();
  expect(restart).toHaveBeenCalledTimes(2);
});

test('it comes back by itself with the line', async () => {
  NetworkStatus.offline.state = true;
  onTestFinished(() => {
    NetworkStatus.offline.state = false;
  });
  const restart = vi.fn();
  const { screen } = await renderInApp(page);
  installPlatform({ lifecycle: { ...platform.lifecycle, restart } });
  await expect.element(screen.getByText('Bağlantı gelince açılır.')).toBeVisible();
  NetworkStatus.offline.state = false;
  await expect.poll(() => restart.mock.calls.length).toBe(1);
});

test.each([
  ['tries once by itself where there is a line after all', false, 1],
  ['leaves it to its user after that', true, 0],
])('it %s', async (_, isRestarted, times) => {
  const restart = vi.fn();
  const probe = vi.fn(async () => {});
  const { screen, router } = await renderInApp('page', [{ path: '/missing', build: () => page }]);
  installPlatform({ lifecycle: { ...platform.lifecycle, restart, isRestarted: () => isRestarted } });
  NetworkStatus.probe = probe;
  onTestFinished(() => {
    NetworkStatus.probe = undefined;
  });
  router.go('/missing');
  await expect.element(screen.getByRole('button', { name: 'Yeniden yükle' })).toBeVisible();
  await settled();
  expect([probe.mock.calls.length > 0, restart.mock.calls.length]).toEqual([true, times]);
});

test('a page whose code is on its way has its outline, and a way back', async () => {
  const Slow = lazyScreen(() => new Promise<never>(() => {}), <ComingPage />);
  const { screen, router } = await renderInApp(<p>Ana sayfa</p>);
  void router.pushPage(<Slow />);
  await expect.element(screen.getByRole('status', { name: 'Yükleniyor' })).toBeVisible();
  await screen.getByRole('button', { name: 'Geri' }).click();
  await expect.element(screen.getByText('Ana sayfa')).toBeVisible();
});

test('the outline of a tab goes on with that of its frame, whose code has come first', async () => {
  const code = Promise.withResolvers<Shell['frame']>();
  const frame = lazyScreen(() => code.promise, <ComingPage />);
  const Slow = lazyScreen(() => new Promise<never>(() => {}), <ComingPage />);
  const tabs = { name: 'tabs', frame, routes: [{ path: '/tab', build: () => <Slow /> }] };
  const { screen, router } = await renderInApp(<p>Ana sayfa</p>, [tabs]);
  router.go('/tab');
  const outline = screen.getByRole('status', { name: 'Yükleniyor' });
  await expect.element(outline).toBeVisible();
  const seen = new Set<number>();
  const changes = new MutationObserver(() => seen.add(outline.elements().length));
  changes.observe(document.body, { childList: true, subtree: true });
  code.resolve(({ children }) => <nav>{children}</nav>);
  await expect.element(screen.getByRole('navigation')).toBeInTheDocument();
  await settled();
  changes.disconnect();
  expect([...seen]).toEqual([1]);
});
