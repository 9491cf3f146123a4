/*
 * Follows a visitor without an account from search to a saved workshop, with sign-up and email
 * confirmation in between. It checks that the detour leads back to the same workshop page and that
 * the favourite ends up with the new account.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { startApp } from '~/testing/app';

test('a newcomer finds a workshop, opens an account on the way, and keeps the workshop', async () => {
  const { screen, world, router } = await startApp({ mode: 'customer' });
  // Takes the last match, since a button of the same name may be on the screen more than once.
  const press = (name: string) => screen.getByRole('button', { name, exact: true }).last().click();
  await screen.getByPlaceholder(/Ne yaptıracaksın/).fill('aydın oto');
  await userEvent.keyboard('{Enter}');
  await screen.getByRole('list', { name: 'Dükkânlar' }).getByText('Aydın Oto Servis').first().click();
  await expect.poll(() => router.current?.path).toBe('/m/isletme/aydin-oto-servis');

  await press('Favorilere ekle');
  await press('Hesabın yok mu? Kayıt ol');
  await expect.poll(() => router.current?.path).toBe('/m/kayit');
  await screen.getByLabelText('Ad soyad', { exact: true }).fill('Ayşe Kaya');
  await screen.getByLabelText('E-posta', { exact: true }).last().fill('ayse@example.com');
  await screen.getByLabelText('Şifre', { exact: true }).last().fill('tornavida1');
  await screen.getByText("Kullanım Koşulları'nı okudum ve kabul ediyorum.").click();
  await press('Kayıt ol');
  // The code is mailed after the form is sent, so the test waits for it before reading it.
  await expect.poll(() => world.mailedCodes.get('verify:ayse@example.com')).toBeDefined();
  await screen.getByLabelText('Kod', { exact: true }).fill(world.mailedCodes.get('verify:ayse@example.com')!);
  await press('Doğrula');

  await expect.poll(() => router.current?.path).toBe('/m/isletme/aydin-oto-servis');
  // Pressed again because the first press led to signing in and not to a favourite.
  await press('Favorilere ekle');
  await expect.element(screen.getByRole('button', { name: 'Favorilerden çıkar' })).toBeVisible();
  // New accounts are added at the end; the email confirms that this is the right one.
  const newcomer = world.customerAccounts.at(-1)!;
  expect(newcomer.email).toBe('ayse@example.com');
  expect(world.favorites.get(newcomer.id as number)).toHaveLength(1);
});
