import { useState } from 'react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { routerProvider } from '~/app/router/routerProvider';
import { routes } from '~/app/router/routes';
import { routesProvider } from '~/app/router/routesProvider';
import { restartApp, startApp } from '~/testing/app';
import { startSession } from '~/testing/session';
import { useBackGuard } from './useBackGuard';

type App = Awaited<ReturnType<typeof startApp>>;

const tapTab = ({ screen }: App, name: string) => screen.getByRole('button', { name, exact: true }).click();

test('each press of the back button ends what lies on top, however fast they follow each other', async () => {
  const app = await startApp({ as: 'owner' });
  const { router, screen } = app;
  await tapTab(app, 'Ayarlar');
  await expect.poll(() => location.pathname).toBe('/settings');
  const entries = history.length;
  void router.push('/legal-docs');
  void router.push('/legal-docs/terms?baslik=Koşullar');
  void router.show(<p>Sayfa altı</p>);
  await expect.poll(() => location.pathname).toBe('/legal-docs/terms');

  for (let press = 0; press < 3; press++) history.back();
  await expect.poll(() => location.pathname).toBe('/settings');
  await expect.element(screen.getByRole('button', { name: 'Çıkış Yap' })).toBeVisible();
  history.back();
  await expect.poll(() => location.pathname).toBe('/dashboard');
  expect([router.stack.state.length, history.length]).toEqual([1, entries]);
});

test('from the dashboard the browser goes back by itself, however somebody came there', async () => {
  const app = await startApp({ as: 'owner' });
  for (const comeBack of [() => tapTab(app, 'Ana Sayfa'), () => history.back(), () => app.router.go('/dashboard')]) {
    await tapTab(app, 'Ayarlar');
    await expect.poll(() => history.state).toBeGreaterThan(0);
    await comeBack();
    // There it stands on the first entry of the app.
    await expect.poll(() => [history.state, location.pathname]).toEqual([0, '/dashboard']);
  }
});

function Form() {
  const [menu, setMenu] = useState(true);
  const [asked, setAsked] = useState(false);
  useBackGuard(false, () => setAsked(true));
  return (
    <>
      <Menu open={menu} onClose={() => setMenu(false)} />
      {asked && 'Vazgeçilsin mi?'}
    </>
  );
}

function Menu({ open, onClose }: { open: boolean; onClose: () => void }) {
  useBackGuard(!open, onClose);
  return open && <p>Menü</p>;
}

test('back closes the menu of a form before it asks about the form', async () => {
  const { router, screen } = await startApp();
  void router.show(<Form />);
  await screen.getByText('Menü').click();
  await expect.poll(() => history.state).toBeGreaterThan(0);
  history.back();
  await expect.element(screen.getByText('Menü')).not.toBeInTheDocument();
  expect(screen.getByText('Vazgeçilsin mi?').query()).toBeNull();
  history.back();
  await expect.element(screen.getByText('Vazgeçilsin mi?')).toBeVisible();
});

test('what is handed along with a page is in no address and no history, and a reload begins anew', async () => {
  const { router, screen } = await startApp();
  void router.push('/reset-password', { extra: 'kemal@aydinoto.example' });
  await expect.element(screen.getByLabelText('E-posta *')).toHaveValue('kemal@aydinoto.example');
  await expect.poll(() => `${location.pathname}${location.search}`).toBe('/reset-password');
  expect(typeof history.state).toBe('number');
  await screen.unmount();

  const { container } = startSession({ as: 'owner' });
  container.read(routesProvider.controller).state = routes;
  const reloaded = container.read(routerProvider);
  expect([reloaded.current?.location, location.pathname]).toEqual(['/splash', '/reset-password']);
  await expect.poll(() => reloaded.current?.location).toBe('/dashboard');
});

test.each([
  [{ as: 'owner' }, '/intake?plate=34ABC123&customerId=7', '/intake?customerId=7'],
  [{ as: 'owner' }, '/search?q=34ABC123', '/search'],
  [{ mode: 'customer' }, '/m/ara?q=oto%20elektrik', '/m/ara?q=oto+elektrik'],
] as const)('the browser remembers the trade that somebody has looked for, and no plate (%j: %s)', async (...row) => {
  const [options, pushed, remembered] = row;
  const { router } = await startApp(options);
  void router.push(pushed);
  await expect.poll(() => location.pathname + location.search).toBe(remembered);
  expect(router.current?.location).toBe(pushed);
});

test('back works after a reload, before anything is tapped', async () => {
  const app = await startApp({ as: 'owner' });
  await tapTab(app, 'Ayarlar');
  void app.router.push('/settings/closures');
  await expect.poll(() => location.pathname).toBe('/settings/closures');
  const { router } = await restartApp(app, { as: 'owner' });
  history.back();
  await expect.poll(() => router.current?.path).toBe('/settings');
});

test('back asks about what was typed before anything was tapped', async () => {
  history.replaceState(null, '');
  const isActive = vi.spyOn(navigator.userActivation, 'isActive', 'get').mockReturnValue(false);
  onTestFinished(() => isActive.mockRestore());
  const { router, screen } = await startApp();
  void router.push('/m/kayit');
  await expect.poll(() => location.pathname).toBe('/m/kayit');
  isActive.mockReturnValue(true);
  await screen.getByRole('textbox').first().fill('Zeynep');
  await expect.poll(() => history.state).toBeGreaterThan(0);
  history.back();
  await expect.element(screen.getByText('Yazdıkların kaydedilmedi')).toBeVisible();
});
