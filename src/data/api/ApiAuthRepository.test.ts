/*
 * Checks how a forgotten password is replaced and which sentence a refusal gets, using the test
 * session's server in place of a real one.
 */
import { expect, test, vi } from 'vitest';
import { startSession } from '~/testing/session';
import { ApiAuthRepository } from './ApiAuthRepository';

const email = 'kemal@aydinoto.example';

test('a forgotten password is replaced with the code from the e-mail, once, and everybody is signed out', async () => {
  const { world } = startSession({ as: 'owner' });
  // The test server's e-mail comes out through `console.info`; the spy keeps it quiet and lets the
  // test read the code from it.
  const mail = vi.spyOn(console, 'info').mockImplementation(() => {});
  const auth = new ApiAuthRepository();
  await auth.forgotPassword(' 0532 111 22 33 ');
  const [code = ''] = /\d{6}/.exec(mail.mock.lastCall?.[0]) ?? [];
  // Spaces around the address and the code are trimmed, but those in the password belong to it, as
  // the login below shows.
  const reset = { email: ` ${email} `, code: ` ${code} `, password: ' yeni şifre ' };
  await auth.resetPassword(reset);
  expect(world.tokens.size).toBe(0);
  await expect(auth.resetPassword(reset)).rejects.toThrow('Kod geçersiz ya da süresi dolmuş.');
  expect((await auth.login(email, ' yeni şifre ')).user.fullName).toBe('Kemal Aydın');
});

test.each([
  [429, /^Çok fazla deneme yaptınız. Lütfen birkaç dakika sonra/, /^Çok fazla deneme/],
  [500, /^Talep şu an gönderilemedi/, /^Şifre güncellenemedi/],
])('a %i reply to a reset has its own sentence', async (status, onRequest, onReset) => {
  const { network } = startSession();
  // Each request gets the same status: 429 reads alike in both places, while 500 falls back to the
  // sentence of the method.
  network.intercept = () => Response.json({}, { status });
  const auth = new ApiAuthRepository();
  await expect(auth.forgotPassword(email)).rejects.toThrow(onRequest);
  await expect(auth.resetPassword({ email, code: '123456', password: 'x' })).rejects.toThrow(onReset);
});
