import { useState } from 'react';
import { expect, test } from 'vitest';
import { routerProvider } from '~/app/router/routerProvider';
import { routes } from '~/app/router/routes';
import { routesProvider } from '~/app/router/routesProvider';
import { startApp } from '~/testing/app';
import { startSession } from '~/testing/session';
import { useBackGuard } from './useBackGuard';

test('each press of the back button ends what lies on top, however fast they follow each other', async () => {
  const { router, screen } = await startApp({ as: 'owner', at: '/settings' });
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
  await expect.element(screen.getByText('Menü')).toBeVisible();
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
  expect(`${location.pathname}${location.search}`).toBe('/reset-password');
  expect(typeof history.state).toBe('number');
  await screen.unmount();

  const { container } = startSession({ as: 'owner' });
  container.read(routesProvider.controller).state = routes;
  const reloaded = container.read(routerProvider);
  expect([reloaded.current?.location, location.pathname]).toEqual(['/splash', '/reset-password']);
  await expect.poll(() => reloaded.current?.location).toBe('/dashboard');
});

test('the browser does not remember which plate was looked for', async () => {
  const { router } = await startApp({ as: 'owner' });
  void router.push('/intake?plate=34ABC123&customerId=7');
  await expect.poll(() => location.pathname + location.search).toBe('/intake?customerId=7');
  expect(router.current?.query.plate).toBe('34ABC123');
});

test('back still works after a reload in the middle of a start', async () => {
  // Such a reload leaves the number of the last entry on one that has none before it.
  await navigation.traverseTo(navigation.entries()[0]!.key).finished;
  history.replaceState(8, '');
  const { router } = await startApp({ as: 'owner', at: '/settings' });
  expect(navigation.currentEntry!.index).toBeGreaterThan(0);
  void router.push('/legal-docs');
  history.back();
  await expect.poll(() => location.pathname).toBe('/settings');
});
