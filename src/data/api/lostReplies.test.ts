/*
 * Checks two writes to user accounts that have to end well although the reply to every other
 * request that is no read gets lost. Each write looks at the result itself, in the backend's world
 * or by what it throws.
 */
import { expect, test } from 'vitest';
import { Repetition } from '~/core/network/repeatLost';
import { startSession } from '~/testing/session';
import type { World } from '../../../backend/world';
import { ApiUserRepository } from './ApiUserRepository';

const users = new ApiUserRepository();

async function resetPassword(world: World) {
  const password = await users.resetPassword('3');
  // The password that the member is told has to be the stored one, also after a repetition.
  expect(world.users.find(({ id }) => id === 3)).toMatchObject({ password });
}

async function renameMember() {
  const member = (await users.getUsers('1')).find(({ id }) => id === '3')!;
  await users.updateUser({ ...member, fullName: 'Emre Can', isActive: false }, [member]);
}

test.each<[string, (world: World) => Promise<unknown>]>([
  ['a temporary password', resetPassword],
  ['a member of staff', renameMember],
])('%s: done although each first reply is lost', async (_, write) => {
  const { world, network, client } = startSession({ as: 'owner' });
  await client.loadToken();
  Repetition.pausesMs = [0];
  let losses = 0;
  network.intercept = ({ method }) => {
    // Reads are not counted. Of the writes, the first, third and so on lose their reply: 0 % 2 is
    // 0, 1 % 2 is not.
    network.deaf = method !== 'GET' && losses++ % 2 === 0;
    return undefined;
  };
  await write(world);
  // Without a single write the test would prove nothing.
  expect(losses).toBeGreaterThan(0);
});
