import { expect, test } from 'vitest';
import { startSession } from '~/testing/session';
import { accountDeletion } from '../auth/accountDeletion';
import { customerSessionProvider } from '../session/customerSessionProvider';
import { changeProfile } from './accountSettings';
import { changePasswordProvider } from './changePasswordProvider';

async function start() {
  const session = startSession({ customer: 1 });
  await expect.poll(() => session.container.read(customerSessionProvider).account).toBeDefined();
  return session;
}

test('a password whose first reply was lost has changed; a wrong one has not', async () => {
  const { container, network, world } = await start();
  const change = container.read(changePasswordProvider);
  network.deaf = true;
  await expect(change({ current: 'ravelo123', next: 'yepyeni99' })).rejects.toMatchObject({ code: 'network' });
  network.deaf = false;
  expect(await change({ current: 'ravelo123', next: 'yepyeni99' })).toBe('Şifren değiştirildi.');
  expect([...world.customerTokens.keys()]).toEqual(['mst_first']);
  await expect(change({ current: 'ravelo123', next: 'başka1234' })).rejects.toThrow('Şu anki şifren yanlış.');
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
    const reply = await backend.fetch(request);
    await isThere;
    return reply;
  };
  world.requests = [];
  const slow = session.refresh();
  await expect.poll(() => world.requests).toHaveLength(1);
  // Whatever is asked after the change gets lost.
  network.intercept = ({ method }) => (method === 'GET' ? Response.json({}, { status: 502 }) : undefined);
  await changeProfile(container, { name: 'Zeynep Kaya' });
  expect(session.state.account?.name).toBe('Zeynep Kaya');
  arrive();
  await slow;
  expect(session.state.account?.name).toBe('Zeynep Kaya');
});

test('an account whose session has ended elsewhere is deleted before anybody says so', async () => {
  const { container, network, world } = await start();
  const deleteAccount = accountDeletion(container);
  world.mailedCodes.set('delete:zeynep@example.com', '123456');
  const farewell = { code: '123456', password: 'ravelo123' };
  network.down = true;
  await expect(deleteAccount(farewell)).rejects.toMatchObject({ code: 'network' });
  network.down = false;
  world.customerTokens.clear();
  await deleteAccount(farewell);
  expect(world.customerAccounts.map(({ email }) => email)).not.toContain('zeynep@example.com');
  expect(container.read(customerSessionProvider).account).toBeUndefined();
});
