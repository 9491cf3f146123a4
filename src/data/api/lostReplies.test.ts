import { expect, test } from 'vitest';
import { Repetition } from '~/core/network/repeatLost';
import { startSession } from '~/testing/session';
import type { World } from '../../../backend/world';
import { ApiJobFormRepository } from './ApiJobFormRepository';
import { ApiJobPoolRepository } from './ApiJobPoolRepository';
import { ApiOrderOpsRepository } from './ApiOrderOpsRepository';
import { ApiReviewRepository } from './ApiReviewRepository';
import { ApiTrackingRepository } from './ApiTrackingRepository';
import { ApiUserRepository } from './ApiUserRepository';
import { ApiVehicleExtraDetailsRepository } from './ApiVehicleExtraDetailsRepository';
import { ApiWorkToolsRepository } from './ApiWorkToolsRepository';

const orders = new ApiOrderOpsRepository();
const pool = new ApiJobPoolRepository();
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
  ['a template drafted from an order', () => new ApiWorkToolsRepository().draftFromOrder('162')],
  ['a link to follow an order', () => new ApiTrackingRepository().createTrackingLink('162')],
  ['a link to agree to a colour', () => new ApiJobFormRepository().createColorApprovalLink('1561')],
  ['another link for reviews', () => new ApiReviewRepository().rotateOpenLink()],
  ['what a vehicle came with', () => new ApiVehicleExtraDetailsRepository().save('1', { size: '205/55 R16' }, false)],
  ['a temporary password', resetPassword],
  ['a member of staff', renameMember],
  ['a lead that is cancelled', () => pool.cancel('2', 'diger')],
  [
    'an offer that is chosen',
    ({ poolOffers }) => pool.selectOffer('2', `${poolOffers.find(({ lead_id }) => lead_id === 2)!.id}`),
  ],
  ['work on a lead that begins', () => pool.start('10')],
  ['a partner', () => pool.linkBusiness('501', 'circle')],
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
