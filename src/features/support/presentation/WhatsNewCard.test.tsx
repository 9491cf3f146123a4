/*
 * Starts the whole app for two kinds of member and checks that the release notes fit the member,
 * and that dismissing them lasts.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';
// Its code is there before the first test begins to wait for it.
import '~/features/dashboard/presentation/DashboardScreen';

test.each([
  ['employee', 5],
  ['accounting', 4],
] as const)('the %s reads %i notes, once', async (as, count) => {
  const app = await startApp({ as });
  const title = app.screen.getByRole('heading', { name: 'Bu sürümde yeni · v1.0.0' });
  await expect.element(title).toBeVisible();
  // One of the five notes needs `orders.status`, so accounting gets 4.
  const notes = app.screen.getByText(/^(İş emri|Kaporta formunda|Ödeme tutarlarında|Ayarlar >)/);
  expect(notes.elements()).toHaveLength(count);
  await app.screen.getByRole('button', { name: 'Tamam' }).click();
  await expect.element(title).not.toBeInTheDocument();
  expect(app.phone.preferences.entries.get('whatsnew.seenVersion')).toBe('1.0.0');
  // The stored version has to keep the card away after a change of page too.
  app.router.go('/settings');
  app.router.go('/dashboard');
  await expect.element(app.screen.getByText('Hızlı İşlemler')).toBeVisible();
  await expect.element(title).not.toBeInTheDocument();
});
