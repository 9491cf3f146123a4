import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';

test('staff go over to the customer side and come back, still signed in', async () => {
  const { screen, router, phone } = await startApp({ as: 'owner', at: '/settings' });
  const storedMode = () => phone.preferences.entries.get('ravelo_app_mode');
  await screen.getByRole('button', { name: 'Müşteri tarafına geç' }).click();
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
  expect(phone.launched).toEqual(['mailto:destek@ravelo.example']);

  router.back();
  expect(router.current?.path).toBe('/m');

  await screen.getByRole('button', { name: 'Hesap' }).click();
  await screen.getByRole('button', { name: 'İşletme girişi' }).click();
  await expect.element(screen.getByRole('button', { name: 'Giriş Yap' })).toBeVisible();
});
