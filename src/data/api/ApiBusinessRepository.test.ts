import { expect, test } from 'vitest';
import { FormatError } from '~/core/utils/errors';
import { errorText } from '~/core/utils/errorText';
import { signIn } from '~/testing/session';
import { ApiBusinessRepository } from './ApiBusinessRepository';

const workshop = new ApiBusinessRepository();

test('an emptied tax number is cleared on the server', async () => {
  const { world } = await signIn();
  const business = await workshop.getBusiness();
  const saved = await workshop.updateBusiness({ ...business, name: 'Aydın Garaj', taxNumber: undefined }, [business]);
  expect(world.requests.at(-1)!.body).toStrictEqual({
    name: 'Aydın Garaj',
    phone: '02125550101',
    city: 'İstanbul',
    district: 'Ümraniye',
    address: 'Dudullu Sanayi Sitesi 4. Blok No: 12',
    tax_number: null,
  });
  expect(saved).toEqual({ ...business, name: 'Aydın Garaj', taxNumber: undefined });
});

test('a change of trades waits until it is taken back, and there is one at a time', async () => {
  const { world } = await signIn();
  expect(await workshop.previewTradeChange('oto_yikama', ['jant'])).toEqual({
    modulesAdded: [],
    modulesRemoved: ['parts'],
    genelServisRequiresVerification: false,
  });
  const { id } = await workshop.createTradeChangeRequest('lastik', '', ['mekanik']);
  expect(world.requests.at(-1)!.body).toStrictEqual({
    requested_primary_trade: 'lastik',
    requested_secondary_trades: ['mekanik'],
  });
  expect((await workshop.getTradeChangeRequests())[0]).toMatchObject({ id, status: 'pending' });
  const second = await workshop.createTradeChangeRequest('klima', 'Yeni usta', []).catch(errorText);
  expect(second).toBe('Onay bekleyen bir talebiniz var.');
  expect((await workshop.cancelTradeChangeRequest(id)).status).toBe('canceled');
});

test('a sign-in page of the network does not pass for "no requests"', async () => {
  const { network } = await signIn();
  network.intercept = () => new Response('<!doctype html>', { headers: { 'Content-Type': 'text/html' } });
  await expect(workshop.getTradeChangeRequests()).rejects.toBeInstanceOf(FormatError);
  network.intercept = () => Response.json({ data: { items: [] } });
  expect(await workshop.getTradeChangeRequests()).toEqual([]);
});

test.each<[string, Blob | undefined, string | undefined, string, object]>([
  ['nothing at all', undefined, undefined, ' ', { note: null, file: null }],
  ['a note and a photo', new Blob(['x']), undefined, ' Levha ', { note: 'Levha', file: { name: 'belge.jpg' } }],
  ['an empty file', new Blob([]), 'levha.jpg', 'Levha', { note: 'Levha', file: null }],
])('verification can be asked for with %s', async (_, document, fileName, note, received) => {
  const { world } = await signIn();
  world.businesses[0]!.categories = ['genel_servis'];
  const verification = await workshop.requestGenelServisVerification(document, fileName, note);
  expect(verification).toMatchObject({ verified: false, canRequest: false, request: { status: 'pending' } });
  expect(world.verifications.at(-1)).toMatchObject(received);
});

test('records from before the duty to share can be withdrawn', async () => {
  const { world } = await signIn();
  expect((await workshop.getSharedHistorySettings()).legacyEnabled).toBe(true);
  expect(await workshop.withdrawLegacySharedHistory()).toMatchObject({ legacyEnabled: false, canRead: true });
  expect(world.requests.at(-1)!.body).toStrictEqual({ enabled: false });
});

test('the code of an invite lets somebody join in that role', async () => {
  const { world } = await signIn();
  const { code } = await workshop.createStaffInvite('manager');
  expect(world.invites.at(-1)).toMatchObject({ code, role: 'manager', business_id: 1 });
});
