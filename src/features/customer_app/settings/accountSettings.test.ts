/*
 * Runs account changes against a simulated server whose replies can be lost, delayed or refused,
 * and checks that the app and the server's records agree afterwards. `start` returns only once the
 * account has been read, so each test begins with a known owner and no first look still under way.
 */
import { expect, test } from 'vitest';
import { customerAccountRepositoryProvider } from '~/data/providers/customerAccountRepositoryProvider';
import { startSession } from '~/testing/session';
import { deleteAccount } from '../auth/deleteAccount';
import { customerSessionProvider } from '../session/customerSessionProvider';
import { changeAccount, changeProfile } from './accountSettings';

async function start() {
  const session = startSession({ customer: 1 });
  await expect.poll(() => session.container.read(customerSessionProvider).account).toBeDefined();
  return session;
}

test('a password whose first reply was lost has changed; a wrong one has not', async () => {
  const { container, network, world } = await start();
  const change = (next: string) =>
    changeAccount(container, (settings, token) => settings.changePassword(token, 'ravelo123', next));
  network.deaf = true;
  await expect(change('yepyeni99')).rejects.toMatchObject({ code: 'network' });
  network.deaf = false;
  // The same call again still names the old password, although the new one is already in force. It
  // has to count as done, not as a wrong password.
  expect(await change('yepyeni99')).toBe('Şifren değiştirildi.');
  // The repeat must not leave a second session behind.
  expect([...world.customerTokens.keys()]).toEqual(['mst_first']);
  // Here the old password is plainly wrong: the one asked for is not the one in force, so no
  // earlier try can explain it.
  await expect(change('başka1234')).rejects.toThrow('Şu anki şifren yanlış.');
  expect(world.customerAccounts[0]?.password).toBe('yepyeni99');
});

test('a new name stays, whatever a slow look at the account brings later', async () => {
  const { container, network, backend, world } = await start();
  const session = container.read(customerSessionProvider.controller);
  let arrive = () => {};
  const isThere = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  network.intercept = async (request) => {
    // The reply is made at once and only then held back, so it carries the old name.
    const reply = await backend.fetch(request);
    await isThere;
    return reply;
  };
  world.requests = [];
  const slow = session.refresh();
  // The slow look has to be under way before the interceptor is replaced and the name changes.
  await expect.poll(() => world.requests).toHaveLength(1);
  // Whatever is asked after the change gets lost.
  network.intercept = ({ method }) => (method === 'GET' ? Response.json({}, { status: 502 }) : undefined);
  // With the read after it failing, the new name can only come from `changed`. If the slow look is
  // number 2, `changed` makes 3 the newest seen and the failing read takes 4; the late reply is
  // then dropped, as 2 is not above 3.
  await changeProfile(container, { name: 'Zeynep Kaya' });
  expect(session.state.account?.name).toBe('Zeynep Kaya');
  arrive();
  await slow;
  expect(session.state.account?.name).toBe('Zeynep Kaya');
});

test('a session that has ended elsewhere does not pass for an account that was deleted', async () => {
  const { container, network, world } = await start();
  world.mailedCodes.set('delete:zeynep@example.com', '123456');
  const remove = () => deleteAccount(container, '123456', 'ravelo123');
  network.down = true;
  await expect(remove()).rejects.toMatchObject({ code: 'network' });
  network.down = false;
  // After a lost request, a 401 could also mean that the first try had deleted the account. Here
  // the session has merely ended, so the repeat must fail.
  world.customerTokens.clear();
  await expect(remove()).rejects.toMatchObject({ statusCode: 401 });
  expect(container.read(customerSessionProvider).account).toBeUndefined();
  // This login works only while the account exists, so it also shows that nothing was deleted
  // before.
  await container
    .read(customerSessionProvider.controller)
    .signIn(await container.read(customerAccountRepositoryProvider).login('zeynep@example.com', 'ravelo123'));
  await remove();
  expect(world.customerAccounts.map(({ email }) => email)).not.toContain('zeynep@example.com');
});
