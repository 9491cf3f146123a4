import { expect, test } from 'vitest';
import { StateError } from '~/core/utils/errors';
import { signIn, startSession } from '~/testing/session';
import { ApiTrackingRepository } from './ApiTrackingRepository';

const tracking = new ApiTrackingRepository();

test('an order has one link for its customer, until that is withdrawn', async () => {
  await signIn();
  const link = await tracking.createTrackingLink('100');
  expect(link.url).toMatch(/\/takip\/[\w-]{16,100}$/);
  expect(await tracking.createTrackingLink('100')).toEqual(link);
  await tracking.revokeTrackingLink('100');
  expect(await tracking.createTrackingLink('100')).not.toEqual(link);
});

test("who may not withdraw a link is told so in the server's words", async () => {
  await signIn('employee');
  const refused = new StateError('Bu işlem için yetkiniz yok.');
  await expect(tracking.revokeTrackingLink('100')).rejects.toEqual(refused);
  await expect(tracking.updateAvailability('busy')).rejects.toEqual(refused);
});

test.each([
  [{ availability_status: 'closed_today' }, 'closed_today'],
  [{}, 'busy'],
])('after "busy" and the reply %j the workshop is %s', async (data, shown) => {
  const { network } = startSession();
  network.intercept = () => Response.json({ data });
  expect(await tracking.updateAvailability('busy')).toBe(shown);
});
