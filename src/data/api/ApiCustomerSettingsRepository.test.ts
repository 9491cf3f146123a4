/*
 * Plays through the customer's account settings against the world that startSession sets up:
 * confirming an address, changing it, changing the password and choosing e-mails. The account
 * repository signs in and supplies tokens, the settings repository makes the changes, and the
 * codes a person would read in the mail are taken from world.mailedCodes.
 */
import { expect, test } from 'vitest';
import { EmailPrefs } from '~/domain/entities/EmailPrefs';
import { startSession } from '~/testing/session';
import { ApiCustomerAccountRepository } from './ApiCustomerAccountRepository';
import { ApiCustomerSettingsRepository } from './ApiCustomerSettingsRepository';

const [accounts, settings] = [new ApiCustomerAccountRepository(), new ApiCustomerSettingsRepository()];
const signIn = () => accounts.login('zeynep@example.com', 'ravelo123');

test('a newcomer confirms the address with the code that was mailed, and then has an account', async () => {
  const { world } = startSession();
  await accounts.register('Ali', 'ali@example.com', 'uzunsifre', true);
  await expect(accounts.login('ali@example.com', 'uzunsifre')).rejects.toMatchObject({ unverified: true });
  // Mailed codes are keyed by purpose and address.
  const code = world.mailedCodes.get('verify:ali@example.com')!;
  // A wrong code is an error of the code field and must not count as a closed session.
  await expect(accounts.verifyEmail('ali@example.com', '0', 'uzunsifre')).rejects.toMatchObject({
    fieldErrors: { code: 'Kod yanlış ya da süresi dolmuş.' },
    sessionClosed: false,
  });
  expect(await accounts.verifyEmail('ali@example.com', code, 'uzunsifre')).toMatchObject({ account: { name: 'Ali' } });
});

test('another address takes a code from both, another password closes the other phones', async () => {
  const { world } = startSession();
  // Two logins give two sessions: the first makes the changes, the second is there to be closed by
  // the new password.
  const [{ token }, other] = [await signIn(), await signIn()];
  expect(await settings.requestEmailChange(token, 'ravelo123', 'yeni@example.com')).toBe(true);
  const [code, old] = ['new-email:yeni@example.com', 'old-email:zeynep@example.com'].map(
    (key) => world.mailedCodes.get(key)!,
  );
  expect(await settings.confirmEmailChange(token, code!, 'yeni@example.com', old)).toBe('E-posta adresin değişti.');
  await settings.changePassword(token, 'ravelo123', 'yepyenisifre');
  await expect(accounts.me(other.token)).rejects.toMatchObject({ sessionClosed: true });
  // An empty phone is sent as a value that clears the field, and it reads back as undefined.
  expect(await settings.updateProfile(token, { phone: '' })).toMatchObject({
    email: 'yeni@example.com',
    phone: undefined,
  });
});

test('e-mail is wanted unless it is turned off', async () => {
  startSession();
  const { token } = await signIn();
  const { prefs } = await settings.setEmailPrefs(token, { campaigns: false });
  expect(prefs.map(({ enabled }) => enabled)).toEqual([true, true, false]);
  const sent = [{ key: 'a', label: ' A ', enabled: null }, { key: ' ', label: 'B' }, { key: 'c' }];
  // The label is trimmed and a null enabled counts as true. The entry with a blank key and the one
  // without a label are dropped.
  expect(EmailPrefs.fromJson({ prefs: sent }).prefs).toEqual([{ key: 'a', label: 'A', items: [], enabled: true }]);
});
