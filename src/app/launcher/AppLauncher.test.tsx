import { expect, test } from 'vitest';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { appModeProvider } from '~/features/customer_app/app_mode/appModeProvider';
import { legalGateProvider } from '~/features/legal/legalGateProvider';
import { startApp } from '~/testing/app';
import { appLauncherProvider } from './appLauncherProvider';

async function start(options: Parameters<typeof startApp>[0]) {
  const { container, phone, router } = await startApp(options);
  const auth = container.read(authControllerProvider.controller);
  const gate = container.read(legalGateProvider.controller);
  return {
    auth,
    acceptDocuments: async () => {
      await expect.poll(() => gate.state.status).toBe('pending');
      await gate.accept(gate.state.pending.map(({ key }) => key));
    },
    launcher: container.read(appLauncherProvider),
    choose: (type: string) => phone.shortcuts.choose(type),
    router,
    menu: () => phone.shortcuts.items.map(({ title }) => title),
    pages: () => router.stack.state.map((item) => item.kind === 'page' && item.state.path),
  };
}

test('what was chosen last while signed out opens above the dashboard, once the documents are accepted', async () => {
  const { auth, acceptDocuments, choose, pages } = await start({ legal: 'pending' });
  for (const type of ['rn_plate', 'rn_intake', 'rn_unknown']) choose(type);
  expect(pages()).toEqual(['/login']);
  await auth.login('kemal@aydinoto.example', 'ravelo123');
  await expect.poll(pages).toEqual(['/legal']);
  await acceptDocuments();
  await expect.poll(pages).toEqual(['/dashboard', '/intake']);
});

test.each<[string, string, Parameters<typeof startApp>[0], string[]]>([
  ['a page', '/customers/3?x=1', { as: 'owner' }, ['/dashboard', '/customers', '/customers/3']],
  ['a tab', '/vehicles', { as: 'owner' }, ['/vehicles']],
  ['the gate, once it is clear', '/legal?from=%2Fcustomers%2F3', { as: 'owner' }, ['/dashboard', '/customers/3']],
  ['a page without the right to it', '/intake', { as: 'employee' }, ['/dashboard']],
  [
    'a page of the half not used last',
    '/customers/3',
    { as: 'owner', mode: 'customer' },
    ['/dashboard', '/customers', '/customers/3'],
  ],
  ['a page for customers', '/m/isletme-hesabi', {}, ['/m/hesap', '/m/isletme-hesabi']],
  ['a page for everybody', '/legal-docs/terms', {}, ['/login', '/legal-docs', '/legal-docs/terms']],
  ['the sign-in page', '/login', { mode: 'customer' }, ['/m']],
  ['the sign-in page, where nobody has chosen a half yet', '/login', { mode: 'none' }, ['/m', '/login']],
])('the address that the app is opened with is shown: %s', async (_, address, options, expected) => {
  const { pages } = await start({ ...options, address });
  await expect.poll(pages).toEqual(expected);
});

test('the pages below the one that somebody came for load once they go back', async () => {
  const { screen, router, world } = await startApp({ as: 'owner', address: '/supplier-orders/25' });
  await expect.element(screen.getByText('PRC-000025').first()).toBeVisible();
  const asksForList = () => world.requests.some(({ path }) => path.includes('/supplier-orders?'));
  expect(asksForList()).toBe(false);
  router.back();
  await expect.poll(asksForList).toBe(true);
});

test('an address waits until somebody has signed in and accepted the texts, also while he reads them', async () => {
  const { auth, acceptDocuments, pages, router } = await start({ legal: 'pending', address: '/customers/3' });
  expect(pages()).toEqual(['/login']);
  await auth.login('kemal@aydinoto.example', 'ravelo123');
  await expect.poll(pages).toEqual(['/legal']);
  void router.push('/legal-docs/terms');
  await acceptDocuments();
  router.back();
  await expect.poll(pages).toEqual(['/dashboard', '/customers', '/customers/3']);
});

test('a shortcut leads from the customers’ half to the texts that wait there, then over the tabs', async () => {
  const { acceptDocuments, choose, pages } = await start({ as: 'owner', legal: 'pending', mode: 'customer' });
  expect(pages()).toEqual(['/m']);
  choose('rn_intake');
  await expect.poll(pages).toEqual(['/legal']);
  await acceptDocuments();
  await expect.poll(pages).toEqual(['/dashboard', '/intake']);
});

test('who changes over to the customers’ half while a page waits stays there', async () => {
  const { container, router, atRest } = await startApp({ mode: 'business', address: '/customers/3' });
  await container.read(appModeProvider.controller).set('customer');
  router.go('/m');
  await container.read(authControllerProvider.controller).login('kemal@aydinoto.example', 'ravelo123');
  await atRest();
  expect(router.current?.path).toBe('/m');
});

test('signing out empties the menu and forgets what waits; the next member gets what his rights allow', async () => {
  const { auth, acceptDocuments, launcher, menu, pages } = await start({ as: 'owner', legal: 'pending' });
  await expect.poll(menu).toEqual(['Hızlı Kabul', 'Plaka ara', 'Açık işler']);
  launcher.open('/orders/7');
  await auth.logout();
  await expect.poll(menu).toEqual([]);
  await auth.login('emre@aydinoto.example', 'ravelo123');
  await expect.poll(menu).toEqual(['Plaka ara', 'Açık işler']);
  await acceptDocuments();
  await expect.poll(pages).toEqual(['/dashboard']);
});

test('a signed-in member gets there at once, but never to an address that is none of the app', async () => {
  const { launcher, pages } = await start({ as: 'owner' });
  await expect.poll(pages).toEqual(['/dashboard']);
  for (const route of ['//example.com', '/orders/../x', `/${'a'.repeat(200)}`]) launcher.open(route);
  expect(pages()).toEqual(['/dashboard']);
  launcher.open('/orders/7');
  launcher.open('/orders/7');
  expect(pages()).toEqual(['/dashboard', '/orders/7']);
  launcher.open('/orders');
  expect(pages()).toEqual(['/orders']);
});
