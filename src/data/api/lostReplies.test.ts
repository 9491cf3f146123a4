import { expect, test } from 'vitest';
import { Repetition } from '~/core/network/repeatLost';
import { startSession } from '~/testing/session';
import type { World } from '../../../backend/world';
import { ApiJobFormRepository } from './ApiJobFormRepository';
import { ApiOrderOpsRepository } from './ApiOrderOpsRepository';
import { ApiTrackingRepository } from './ApiTrackingRepository';
import { ApiUserRepository } from './ApiUserRepository';
import { ApiVehicleExtraDetailsRepository } from './ApiVehicleExtraDetailsRepository';

const orders = new ApiOrderOpsRepository();
const users = new ApiUserRepository();

async function resetPassword(world: World) {
  const password = await users.resetPassword('3');
  expect(world.users.find(({ id }) => id === 3)).toMatchObject({ password });
}

async function renameMember() {
  const member = (await users.getUsers('1')).find(({ id }) => id === '3')!;
  await users.updateUser({ ...member, fullName: 'Emre Can', isActive: false }, [member]);
}

test.each<[string, (world: World) => Promise<unknown>]>([
  ['an approval link that is shared again', () => orders.shareApprovalLink('155')],
  ['the total of the work', () => orders.applyWorkTotal('162')],
  ['a link to follow an order', () => new ApiTrackingRepository().createTrackingLink('162')],
  ['a link to agree to a colour', () => new ApiJobFormRepository().createColorApprovalLink('1561')],
  ['what a vehicle came with', () => new ApiVehicleExtraDetailsRepository().save('1', { size: '205/55 R16' }, false)],
  ['a temporary password', resetPassword],
  ['a member of staff', renameMember],
])('%s: done although each first reply is lost', async (_, write) => {
  const { world, network, client } = startSession({ as: 'owner' });
  await client.loadToken();
  Repetition.pausesMs = [0];
  let losses = 0;
  network.intercept = ({ method }) => {
    network.deaf = method !== 'GET' && losses++ % 2 === 0;
    return undefined;
  };
  await write(world);
  expect(losses).toBeGreaterThan(0);
});
