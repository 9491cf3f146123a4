/*
 * Loses the first request of a customer's account actions and checks that they still end
 * correctly. Each action runs twice, once with the request reaching the backend and once without,
 * and the requests kept in world show how often the write arrived. Signing in with a code is
 * tested apart, because there is nothing to look up after a loss.
 */
import { expect, test } from 'vitest';
import { Repetition } from '~/core/network/repeatLost';
import { startSession } from '~/testing/session';
import { ApiCustomerAccountRepository } from './ApiCustomerAccountRepository';
import { ApiCustomerSettingsRepository } from './ApiCustomerSettingsRepository';

const accounts = new ApiCustomerAccountRepository();
const EMAIL = 'zeynep@example.com';
const UNVERIFIED = 'hakan@example.com';
const NEXT = 'yepyeni99';

/** The first request is lost, on its way there or back. The code "123456" is good for all that somebody may want. */
function startOnBadLine(isHeard: boolean) {
  const session = startSession({ customer: 1 });
  const { network, world, backend } = session;
  // One repetition, without a wait.
  Repetition.pausesMs = [0];
  world.customerAccounts.find(({ email }) => email === UNVERIFIED)!.email_verified = false;
  for (const use of [`verify:${UNVERIFIED}`, `login:${EMAIL}`, `reset:${EMAIL}`, `delete:${EMAIL}`]) {
    world.mailedCodes.set(use, '123456');
  }
  network.intercept = async (request) => {
    // Cleared before anything else, so that just the first request is lost and the checks and
    // repetitions get through.
    network.intercept = undefined;
    // The backend has acted by the time the error is thrown; the sender cannot tell this from a
    // request that never arrived.
    if (isHeard) await backend.fetch(request);
    throw new TypeError('Failed to fetch');
  };
  return session;
}

test.each<[string, () => Promise<unknown>]>([
  ['an account that is opened', () => accounts.register('Ali', 'ali@example.com', NEXT, false)],
  ['an address that is confirmed', () => accounts.verifyEmail(UNVERIFIED, '123456', 'ravelo123')],
  ['a password that was forgotten', () => accounts.resetPassword(EMAIL, '123456', NEXT)],
  ['another password', () => new ApiCustomerSettingsRepository().changePassword('mst_first', 'ravelo123', NEXT)],
  ['an account that is deleted', () => accounts.deleteAccount('mst_first', EMAIL, '123456', 'ravelo123')],
])('%s: whoever signs in sees that it is done, or that it is not', async (_, write) => {
  for (const isHeard of [true, false]) {
    const { world } = startOnBadLine(isHeard);
    await write();
    // Reads, logins and logouts are how the repository looks whether the write was done, so they
    // do not count as writes.
    const [first, ...others] = world.requests.filter(
      ({ method, path }) => method !== 'GET' && !/log(in|out)$/.test(path),
    );
    // Exactly one write arrived: a heard one is not repeated, a lost one is sent once more.
    expect([first, others]).toEqual([expect.anything(), []]);
  }
});

test('a code that may be used up is not called wrong', async () => {
  startOnBadLine(true);
  // No repetitions, so the loss reaches the caller and the code stays in doubt.
  Repetition.pausesMs = [];
  await expect(accounts.loginWithCode(EMAIL, '123456')).rejects.toThrow('Sunucuya ulaşılamadı');
  await expect(accounts.loginWithCode(EMAIL, '123456')).rejects.toThrow('Bu kod kullanılmış olabilir. Yeni kod iste.');
  // This code was never lost, so it can be called wrong.
  await expect(accounts.loginWithCode(EMAIL, '999999')).rejects.toThrow('Kod yanlış');
  startOnBadLine(false);
  // The repository still holds 123456 as doubtful from before, but that matters only when a
  // sign-in is refused.
  expect(await accounts.loginWithCode(EMAIL, '123456')).toMatchObject({ account: { email: EMAIL } });
});
