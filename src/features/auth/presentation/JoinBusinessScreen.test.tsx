/*
 * Runs the whole join form in the started app against a simulated server: first with every field
 * wrong, then with a code that is refused, then with a good one. The steps build on each other,
 * since each attempt corrects only what the one before got wrong.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';

test('a new member of staff gets in after every mistake, with one account', async () => {
  const { screen, router, world, phone } = await startApp({ mode: 'customer', at: '/join' });
  const fill = (label: string, text: string) => screen.getByLabelText(label).fill(text);
  const join = () => screen.getByRole('button', { name: 'İşletmeye Katıl' }).click();
  // Counted before the first attempt, so that an account left over from a failed one would show at
  // the end.
  const accounts = world.users.length;

  await fill('Ad Soyad *', ' Al ');
  await fill('Telefon *', '532 123 4');
  await fill('E-posta *', 'ali@usta');
  await fill('Şifre *', '12345');
  await fill('Davet Kodu *', 'ic-a3');
  await join();
  for (const error of [
    'Ad soyad girin',
    'Geçerli telefon girin',
    'Geçerli e-posta girin',
    'En az 6 karakterli şifre girin',
    'Davet kodunu girin',
  ]) {
    await expect.element(screen.getByText(error, { exact: true })).toBeVisible();
  }

  await fill('Ad Soyad *', 'Ali Usta');
  await fill('Telefon *', '0532 123 45 67');
  await fill('E-posta *', ' ali@usta.example ');
  // The leading space counts: with it the password has six characters and passes, where "12345"
  // failed. It must also be stored untrimmed, unlike the name and the address.
  await fill('Şifre *', ' 12345');
  await fill('Davet Kodu *', 'ic-b3k7m2');
  await join();
  await expect.element(screen.getByText('Davet kodu geçersiz ya da süresi dolmuş.')).toBeVisible();
  await expect.element(screen.getByLabelText('Şifre *')).toHaveValue(' 12345');

  // Only the code is filled in again, so the other fields must have outlived the refusal. Spaces
  // and small letters are put right on the way: the server gets "IC-A3K7M2".
  await fill('Davet Kodu *', ' ic-a3k7m2 ');
  await join();
  await expect.element(screen.getByText('İşletmeye katıldınız. Hoş geldiniz!')).toBeVisible();
  expect(router.current).toMatchObject({ path: '/legal', query: { from: '/dashboard' } });
  expect(phone.preferences.entries.get('ravelo_app_mode')).toBe('business');
  expect(world.users).toHaveLength(accounts + 1);
  expect(world.users.at(-1)).toMatchObject({ full_name: 'Ali Usta', email: 'ali@usta.example', password: ' 12345' });
  const joining = world.requests.findLast(({ path }) => path === '/api/memberships/join');
  expect(joining?.body).toEqual({ invite_code: 'IC-A3K7M2' });
});
