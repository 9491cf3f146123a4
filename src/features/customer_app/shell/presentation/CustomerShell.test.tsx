/*
 * Drives the started app through the account page and its neighbours: changing between the
 * customer and the staff side, writing to support, signing out, and accepting new terms. Each test
 * starts an app of its own with startApp, finds buttons by their Turkish labels, and then checks
 * the route, the phone's records or the text on the screen. A failing network is played by setting
 * network.down in the middle of a test.
 */
import { expect, test } from 'vitest';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../../backend/world';

test('staff go over to the customer side and come back, still signed in', async () => {
  const { screen, router, phone } = await startApp({ as: 'owner', at: '/settings' });
  // A function and not a value, because the entry is read once after each of the two switches.
  const storedMode = () => phone.preferences.entries.get('ravelo_app_mode');
  await screen.getByRole('button', { name: 'Müşteri tarafına geç' }).click();
  // The route is polled because it may change after the click has returned. The mode is then read
  // without polling, so it has to be stored by the time the route has changed.
  await expect.poll(() => router.current?.path).toBe('/m');
  expect(storedMode()).toBe('customer');

  await screen.getByRole('button', { name: 'Hesap' }).click();
  await screen.getByRole('button', { name: 'İşletme moduna geç' }).click();
  await expect.poll(() => router.current?.path).toBe('/dashboard');
  expect(storedMode()).toBe('business');
});

test('a guest can write to support, and comes from the account tab to the staff sign-in or back to the first tab', async () => {
  const { screen, router, phone } = await startApp({ mode: 'customer', at: '/m/hesap' });
  await screen.getByRole('button', { name: 'Yardım ve iletişim' }).click();
  // Comparing the whole list also proves that the tap launched nothing else.
  expect(phone.launched).toEqual(['mailto:destek@ravelo.example']);

  // The app was started right on the account tab, so this back is the one that CustomerShell
  // catches to lead to the first tab.
  router.back();
  expect(router.current?.path).toBe('/m');

  await screen.getByRole('button', { name: 'Hesap' }).click();
  await screen.getByRole('button', { name: 'İşletme girişi' }).click();
  await expect.element(screen.getByRole('button', { name: 'Giriş Yap' })).toBeVisible();
});

test('whoever owns a workshop opens its side without another password, and stays signed in on this one', async () => {
  const { screen, router, container, world } = await startApp({ mode: 'customer', customer: 2, at: '/m/hesap' });
  await screen.getByRole('button', { name: 'Yazılımı aç' }).click();
  await expect.poll(() => router.current?.path).toBe('/dashboard');
  // Once the workshop's side is open, no ticket may be left over in the world.
  expect(world.appTickets.size).toBe(0);
  // Returning to the customer side shows that both sign-ins live next to each other: the panel
  // card needs the staff one, the account name the customer one.
  router.go('/m/hesap');
  await expect.element(screen.getByText('Bilgisayardan da yönetebilirsiniz')).toBeVisible();
  expect(container.read(customerSessionProvider).account?.name).toBe('Kemal Aydın');

  // This ends the customer session only. The guest card appears, yet the last button still offers
  // to switch to business mode, where a guest without a staff sign-in would get "İşletme girişi".
  await screen.getByRole('button', { name: 'Çıkış yap' }).click();
  await expect.element(screen.getByText('Ücretsiz hesabını aç')).toBeVisible();
  await expect.element(screen.getByRole('button', { name: 'İşletme moduna geç' })).toBeVisible();
});

test('a form that could not be saved is told of before a sign-out throws it away', async () => {
  const { screen, network, router } = await startApp({ mode: 'customer', customer: 1, at: '/m/garaj/1' });
  await screen.getByRole('button', { name: 'Düzenle' }).click();
  await screen.getByLabelText('Takma ad (isteğe bağlı)').fill('Kiraz');
  // The network fails only after the form has been filled in, so the save is what goes wrong and
  // one unsent form remains for the sign-out to warn about.
  network.down = true;
  await screen.getByRole('button', { name: 'Değişiklikleri kaydet' }).click();
  await expect.element(screen.getByRole('alert')).toBeVisible();
  router.go('/m/hesap');
  await screen.getByRole('button', { name: 'Çıkış yap' }).click();
  await expect.element(screen.getByText('1 form henüz gönderilmedi. Çıkış yaparsan silinir.')).toBeVisible();
});

test('new terms are accepted on the account page, or once more after a failure', async () => {
  const world = demoWorld();
  // The pending terms are set before the world is handed to startApp, so the account has them from
  // its first reading on.
  world.customerAccounts[0]!.pending = ['terms'];
  const { screen, network } = await startApp({ mode: 'customer', customer: 1, world, at: '/m/hesap' });
  const accept = screen.getByRole('button', { name: 'Okudum, onaylıyorum' });
  // The first attempt must leave the card in place with its message, since the second one presses
  // the same button.
  network.down = true;
  await accept.click();
  await expect.element(screen.getByText('Onay kaydedilemedi. Tekrar dene.')).toBeVisible();
  network.down = false;
  await accept.click();
  await expect.element(accept).not.toBeInTheDocument();
});
