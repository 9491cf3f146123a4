/*
 * Starts the whole app and follows both ways out of an address it doesn't have.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';

test('an unknown address leads back to where it was opened, or home', async () => {
  const { screen, router } = await startApp({ as: 'owner', at: '/settings' });
  void router.push('/yok/boyle/yer');
  await expect.element(screen.getByText('/yok/boyle/yer')).toBeVisible();
  await screen.getByRole('button', { name: 'Geri dön' }).click();
  expect(router.current?.path).toBe('/settings');

  // Now there is no page to go back to, and the customer path leads home to '/m'.
  router.go('/m/yok');
  await screen.getByRole('button', { name: 'Ana sayfa' }).click();
  expect(router.current?.path).toBe('/m');
});
