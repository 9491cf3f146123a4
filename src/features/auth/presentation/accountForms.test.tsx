/*
 * Submits each account form twice at once and counts what reaches the server. The rows give a
 * page, its fields by label, the button and the API path.
 */
import { expect, test } from 'vitest';
import { startApp } from '~/testing/app';

const person = { 'Ad Soyad *': 'Ali Usta', 'Telefon *': '0532 123 45 67', 'E-posta *': 'ali@usta.example' };
/**
 * Ten characters and the same in both fields, so the form's own checks let it through to the
 * server.
 */
const passwords = { 'Yeni şifre *': 'yeni şifre', 'Yeni şifre (tekrar) *': 'yeni şifre' };

test.each<[string, Record<string, string>, string, string]>([
  ['/login', { 'E-posta veya Telefon': '0532 111 22 33', Şifre: 'yanlış' }, 'Giriş Yap', '/auth/login'],
  ['/join', { ...person, 'Şifre *': 'sifre12', 'Davet Kodu *': 'IC-XXXXXX' }, 'İşletmeye Katıl', '/auth/register'],
  ['/forgot-password', { 'E-posta veya Telefon': '0532 111 22 33' }, 'Kod Gönder', '/auth/forgot-password'],
  [
    '/reset-password',
    { 'E-posta *': 'kemal@aydinoto.example', '6 haneli kod *': '123456', ...passwords },
    'Şifreyi Güncelle',
    '/auth/reset-password',
  ],
])('two taps in the same frame send %s once', async (at, fields, button, path) => {
  const { screen, world } = await startApp({ at });
  for (const [label, text] of Object.entries(fields)) {
    await screen.getByRole('textbox', { name: label, exact: true }).fill(text);
  }
  // The element itself is needed for two clicks in a row without a pause. A locator's click is
  // awaited, which would give the page time to disable the button in between.
  const submit = (await screen.getByRole('button', { name: button, exact: true }).findElement()) as HTMLButtonElement;
  submit.click();
  submit.click();
  await expect.poll(() => world.requests.map((request) => request.path)).toContain(`/api${path}`);
  // The button is enabled again once the attempt is over, so a second request would be on record
  // by the time they are counted.
  await expect.poll(() => submit.disabled).toBe(false);
  expect(world.requests.filter((request) => request.path === `/api${path}`)).toHaveLength(1);
});
