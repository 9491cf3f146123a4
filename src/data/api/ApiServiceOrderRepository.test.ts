/*
 * Pins down how orders are read, created and above all updated: an update reads the order, sends
 * the parts that differ in requests of their own, and reads it again. Most tests begin with
 * startWith, which loads an order and then empties the request log, so that the log holds what the
 * tested call sends. The row it returns is the backend's own object: changing it plays a
 * colleague's edit, and looking at it shows what was stored. Intercepting the network plays
 * failed, lost and empty replies.
 */
import { expect, onTestFinished, test } from 'vitest';
import { Repetition } from '~/core/network/repeatLost';
import { AppClock } from '~/core/utils/AppClock';
import { FormatError } from '~/core/utils/errors';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { signIn } from '~/testing/session';
import { ApiServiceOrderRepository } from './ApiServiceOrderRepository';
import { orderCreateOptions } from './orderCreateOptions';

const orders = new ApiServiceOrderRepository();

/** An order in the given status, and what the backend is sent from then on. */
async function startWith(status: string) {
  const session = await signIn();
  const row = session.world.serviceOrders.find((order) => order.status === status)!;
  // Both flags start as false, so that a test which sets one to true makes a real change.
  Object.assign(row, { photo_consent: false, shared_history_excluded: false });
  const loaded = (await orders.getOrder(String(row.id)))!;
  // Emptied in place, so that the sign-in and the first load do not show up in sent() and body().
  session.world.requests.length = 0;
  // Shortens a request to its method and what follows the order's own path: 'PUT /payment', or
  // 'GET ' with a trailing blank for the order itself.
  const sent = () =>
    session.world.requests.map(({ method, path }) => `${method} ${path.replace(`/api/service-orders/${row.id}`, '')}`);
  const body = (part: string) => session.world.requests.find(({ path }) => path.endsWith(part))?.body;
  return { ...session, row, loaded, sent, body };
}

// Each row gives a status, the edits and the path endings of the expected writes, in their order.
// A delivery has its own path only when it names who fetched the vehicle. A discount is written
// twice, with the order and with the payment. Without edits there is one read, no write and no
// second read.
test.each<[string, Partial<ServiceOrder>, string[]]>([
  ['in_progress', { internalNotes: 'Yedek anahtar torpidoda' }, ['']],
  ['in_progress', { status: 'delivered', deliveredToName: 'Ali Er' }, ['/delivery']],
  ['in_progress', { status: 'delivered' }, ['/status']],
  ['in_progress', { discountAmount: 100 }, ['', '/payment']],
  [
    'ready',
    { status: 'inspection', paidAmount: 50, sharedHistoryExcluded: true, photoConsent: true },
    ['/status', '/payment', '/shared-history', '/photo-consent'],
  ],
  ['ready', {}, []],
])('an order %s, changed by %o, is written to %o', async (status, edits, parts) => {
  const { loaded, sent } = await startWith(status);
  const saved = await orders.updateOrder({ ...loaded, ...edits }, [loaded]);
  const writes = parts.map((part) => `PUT ${part}`);
  expect(sent()).toEqual(writes.length > 0 ? ['GET ', ...writes, 'GET '] : ['GET ']);
  expect(saved).toMatchObject(edits);
});

test('a closed order is taken back to work only by saying so', async () => {
  const { loaded, body } = await startWith('delivered');
  // The caller has seen the order closed, so this is a deliberate reopening, and updateOrder adds
  // the flag by itself.
  await orders.updateOrder({ ...loaded, status: 'inProgress' }, [loaded]);
  expect(body('/status')).toEqual({ status: 'in_progress', reopen: true });
  // Here the flag is up to the caller: without it the backend answers 409 for a closed order.
  await orders.updateOrderStatus(loaded.id, 'canceled', false);
  await expect(orders.updateOrderStatus(loaded.id, 'ready', false)).rejects.toMatchObject({ status: 409 });
  expect(await orders.updateOrderStatus(loaded.id, 'ready', true)).toMatchObject({ status: 'ready' });
});

test('a save leaves alone what colleagues have done since the order was opened', async () => {
  const { loaded, row } = await startWith('in_progress');
  const due = loaded.estimatedDeliveryAt as Temporal.Instant;
  // Changes the stored row after loading, so loaded is out of date in these four fields.
  Object.assign(row, { status: 'ready', completed_work: 'Balata değişti', discount_amount: 250, photo_consent: true });
  const internalNotes = 'Yedek anahtar torpidoda';
  // A form makes moments anew, and leaves texts empty that are none.
  const form = { estimatedDeliveryAt: Temporal.Instant.from(due.toString()), deliveryNote: '', paymentNote: '' };
  // The remade moment and the empty texts must not count as edits; the notes and the labor amount
  // are the two real ones.
  await orders.updateOrder({ ...loaded, ...form, internalNotes, laborAmount: 2000 }, [loaded]);
  expect(row).toMatchObject({
    status: 'ready',
    completed_work: 'Balata değişti',
    internal_notes: internalNotes,
    labor_amount: 2000,
    discount_amount: 250,
    photo_consent: true,
  });
});

test('an arrival that the app cannot read goes back as it came', async () => {
  const { row, loaded } = await startWith('in_progress');
  row.intake_at = '2026-10-01T08:00:00+03:00[Europe/Istanbul]';
  const opened = (await orders.findOrder(loaded.id))!;
  let now = AppClock.now();
  onTestFinished(
    AppClock.replace(() => {
      // The clock moves on a second at each look, so a value taken from it would differ between
      // two readings of one order. Such a difference must not be written as an edit.
      now = now.add({ seconds: 1 });
      return now;
    }),
  );
  await orders.updateOrder({ ...opened, internalNotes: 'Yedek anahtar torpidoda' }, [opened]);
  expect(row).toMatchObject({
    intake_at: '2026-10-01T08:00:00+03:00[Europe/Istanbul]',
    internal_notes: 'Yedek anahtar torpidoda',
  });
});

test('nothing is written when the order as it stands cannot be read', async () => {
  const { loaded, network, row, sent } = await startWith('in_progress');
  const before = structuredClone(row);
  // Only reads fail; a write would still get through, so it is the failed read that has to stop
  // the update.
  network.intercept = ({ method }) => (method === 'GET' ? Response.json({}, { status: 500 }) : undefined);
  await expect(orders.updateOrder({ ...loaded, paidAmount: 50 }, [loaded])).rejects.toMatchObject({ status: 500 });
  // Even the GET is missing from the log, because it was answered before it reached the backend.
  expect([sent(), row]).toEqual([[], before]);
});

test('what is written counts, although the reply is lost and nothing can be read afterwards', async () => {
  const { loaded, network, backend, sent, row } = await startWith('ready');
  Repetition.pausesMs = [0];
  network.intercept = async (request) => {
    if (request.method === 'PUT') {
      // The backend does the write first, and only then does the request fail the way a broken
      // fetch does. The app cannot tell this from a write that never arrived.
      await backend.fetch(request);
      throw new TypeError('Failed to fetch');
    }
    // Only the first look after the lost reply succeeds.
    return sent().filter((line) => line === 'GET ').length > 1 ? Response.json({}, { status: 500 }) : undefined;
  };
  const delivered = { status: 'delivered', deliveredToName: 'Ali Er' } as const;
  expect(await orders.updateOrder({ ...loaded, ...delivered }, [loaded])).toMatchObject(delivered);
  // The two reads are the one that opens the update and the look after the lost reply. The closing
  // read got a 500 before reaching the backend, so the order returned is the edited one.
  expect([sent(), row.status]).toEqual([['GET ', 'PUT /delivery', 'GET '], 'delivered']);
});

test('an empty reply counts for as much as can be read afterwards', async () => {
  const { loaded, network, backend, row } = await startWith('ready');
  const pay = () => orders.updateOrder({ ...loaded, paidAmount: 50, paymentMethod: 'card' }, [loaded]);
  // Some networks answer in the server's place, and some servers say no more than that it is done.
  network.intercept = ({ url }) => (url.endsWith('/payment') ? new Response('') : undefined);
  await expect(pay()).rejects.toBeInstanceOf(FormatError);
  // Now the backend does the write and only the reply is empty, so the same call succeeds.
  network.intercept = async (request) => {
    if (request.method !== 'PUT') return undefined;
    await backend.fetch(request);
    return new Response('');
  };
  expect([await pay(), row]).toMatchObject([{ paidAmount: 50 }, { paid_amount: 50 }]);
});

test('a step that is refused ends the update, and the caller learns of it', async () => {
  const { loaded, sent } = await startWith('in_progress');
  // The discount goes through with the first write, the negative payment is refused with 422, and
  // the photo consent, which would come next, is not sent.
  const edited = { ...loaded, discountAmount: 10, paidAmount: -1, photoConsent: true };
  await expect(orders.updateOrder(edited, [loaded])).rejects.toMatchObject({ status: 422 });
  expect(sent()).toEqual(['GET ', 'PUT ', 'PUT /payment']);
});

test('a new order carries its key, the timing of the intake and the request that it comes from', async () => {
  const { loaded, world } = await startWith('in_progress');
  const options = { appointmentRequestId: '12', idempotencyKey: 'intake-1-order', intakeMetrics: 'plate=3s' };
  const created = await orders.createOrder({ ...loaded, status: 'received', paidAmount: 0 }, options);
  // A second call with the same key has to give back the same order, not another one.
  expect(await orders.createOrder({ ...loaded, status: 'received', paidAmount: 0 }, options)).toEqual(created);
  expect(created.id).not.toBe(loaded.id);
  const [{ headers, body }] = world.requests as [(typeof world.requests)[0]];
  expect(headers).toMatchObject({ 'idempotency-key': 'intake-1-order', 'x-intake-metrics': 'plate=3s' });
  expect(body).toMatchObject({ appointment_request_id: 12, paid_amount: 0, status: 'received' });
  // Empty texts count as absent, so no headers are made at all; metrics without a key send their
  // own header alone.
  expect([orderCreateOptions('', ''), orderCreateOptions(undefined, 'a=1')].map(({ headers }) => headers)).toEqual([
    undefined,
    { 'X-Intake-Metrics': 'a=1' },
  ]);
});

test("a vehicle's orders are picked from the whole list", async () => {
  const { world, row } = await startWith('in_progress');
  const found = await orders.getOrders(String(row.vehicle_id));
  expect(found.length).toBeGreaterThan(0);
  expect(new Set(found.map(({ vehicleId }) => vehicleId))).toEqual(new Set([String(row.vehicle_id)]));
  // The request names no vehicle, so the picking happens in the app.
  expect(world.requests.map(({ path }) => path)).toEqual(['/api/service-orders']);
});

test('what the member is not shown of an order stays', async () => {
  const { world, row } = await startWith('ready');
  // A copy, since the update changes the row itself.
  const before = { ...row };
  world.memberships[0]!.permissions = ['prices.edit', 'orders.status'];
  const loaded = (await orders.getOrder(String(row.id)))!;
  // With these rights the phone and the labor amount do not arrive and read as undefined. Saving
  // must not write that gap back over the stored values, which the comparison of the whole row
  // would reveal.
  expect([loaded.ownerPhone, loaded.laborAmount]).toEqual([undefined, undefined]);
  await orders.updateOrder({ ...loaded, internalNotes: 'Yedek anahtar torpidoda' }, [loaded]);
  expect(row).toEqual({ ...before, internal_notes: 'Yedek anahtar torpidoda' });
});
