/*
 * Checks which bodies the order repository sends and how it reads the answers. The first group
 * puts its own answer in place of the server's and catches the outgoing JSON. The middle group
 * signs in to a simulated workshop, runs several calls in a row and compares the results with the
 * records in world. The last two tests feed malformed bodies to the reading methods. One
 * repository object serves all the tests, so whatever differs between them comes from the session
 * each one starts.
 */
import { expect, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { FormatError, StateError } from '~/core/utils/errors';
import { signIn, startSession } from '~/testing/session';
import { ApiOrderOpsRepository } from './ApiOrderOpsRepository';

const ops = new ApiOrderOpsRepository();

// Each row holds a name, a call and the exact JSON expected from it. Blank text and empty lists
// disappear from the body, while a price of 0 stays, because free work and parts given away are
// real values. An assignee that is no number becomes null rather than going missing.
test.each<[string, () => Promise<unknown>, object]>([
  [
    'a task for nobody',
    () => ops.createTask('1', { title: 'Yol testi', priority: 'low' }),
    { title: 'Yol testi', priority: 'low' },
  ],
  [
    'a task for a person without a number',
    () => ops.createTask('1', { title: 'Yol testi', priority: 'low', assigneeId: 'x' }),
    { title: 'Yol testi', priority: 'low', assigned_user_id: null },
  ],
  [
    'a part that is given away',
    () => ops.createPart('1', { name: 'Conta', partCode: '', supplier: '', salePrice: 0 }),
    { name: 'Conta', sale_price: 0, quantity: 1 },
  ],
  [
    'an approval without title and items',
    () => ops.createApproval('1', { title: '', description: 'Balata', amount: 750.5, items: [] }),
    { description: 'Balata', amount: 750.5 },
  ],
  ['a phone approval without a note', () => ops.phoneApprove('1', '1', ''), {}],
  [
    'free work from no catalogue',
    () => ops.addWorkItem('1', { name: 'Kontrol', quantity: 2.5, unitPrice: 0, catalogEntryId: 'x' }),
    { name: 'Kontrol', quantity: 2.5, unit_price: 0 },
  ],
  [
    'work by its place in the catalogue',
    () => ops.addWorkItem('1', { name: '', quantity: 1, catalogEntryId: '7' }),
    { work_catalog_item_id: 7, quantity: 1 },
  ],
  ['work with nothing changed', () => ops.updateWorkItem('1', {}), {}],
  ['work whose measurements are taken away', () => ops.updateWorkItem('1', { measurements: [] }), { measurements: [] }],
])('what is sent for %s', async (_, send, body) => {
  const { network } = startSession();
  let sent: unknown;
  // The answer needs an object under data, since the create and update methods build an entity
  // from it after the body has been caught.
  network.intercept = async (request) => {
    sent = await request.json();
    return Response.json({ data: {} });
  };
  await send();
  expect(sent).toStrictEqual(body);
});

// Creating the second approval cancels the pending one, and the list comes back with the newest
// first, hence phone_approved before canceled. The steps build on each other: the link is shared
// while the approval still waits, and cancelling fails only because it has been answered by then.
test('a new approval takes the place of the one that waits; once answered, the server says why it stays so', async () => {
  const { world } = await signIn('owner');
  const former = world.approvals.find(({ status }) => status === 'pending')!;
  const orderId = String(former.service_order_id);
  const items = [{ name: 'Ön balata', amount: 900 }];
  const { id } = await ops.createApproval(orderId, { description: 'Balata', amount: 900, items });
  expect(await ops.shareApprovalLink(id)).toMatchObject({ status: 'pending', linkShareable: true, items });
  await ops.phoneApprove(orderId, id, 'Ahmet Bey onayladı');

  const approvals = await ops.getApprovals(orderId);
  expect(approvals.map(({ status }) => status)).toEqual(['phone_approved', 'canceled']);
  expect(approvals[0]!.events.at(-1)).toMatchObject({ event: 'phone_approved', note: 'Ahmet Bey onayladı' });
  // The refusal arrives as a StateError carrying the server's own sentence, ready to be shown.
  await expect(ops.cancelApproval(orderId, id)).rejects.toEqual(new StateError('Bu onay talebi artık beklemiyor.'));
});

test('tasks and parts move on until they are closed', async () => {
  const { world } = await signIn('owner');
  const orderId = String(world.serviceOrders.find(({ status }) => status === 'received')!.id);
  // The assignee goes out as the number 3, and the name in the answer is looked up by the server.
  const task = await ops.createTask(orderId, { title: 'Yol testi', priority: 'high', assigneeId: '3' });
  expect(task).toMatchObject({ assigneeName: 'Emre Yıldız', status: 'pending' });
  expect((await ops.updateTask(task.id, 'completed')).completedAt).toBeDefined();
  expect((await ops.getTasks(orderId)).at(-1)).toMatchObject({ title: 'Yol testi', status: 'completed' });

  const part = await ops.createPart(orderId, { name: 'Akü', purchasePrice: 2500 });
  await ops.updatePartStatus(part.id, 'canceled');
  expect((await ops.getParts(orderId)).at(-1)).toMatchObject({ name: 'Akü', purchasePrice: 2500, status: 'canceled' });
  // A canceled part is closed, so moving it on to ordered has to fail.
  await expect(ops.updatePartStatus(part.id, 'ordered')).rejects.toBeInstanceOf(StateError);
});

test('the labour amount follows the work that is not cancelled', async () => {
  const { world } = await signIn('owner');
  const order = world.serviceOrders.find(({ status }) => status === 'in_progress')!;
  const orderId = String(order.id);
  const [planned] = await ops.getWorkItems(orderId);
  const [entry] = await ops.getWorkCatalog();
  // No unit price is given, so the work is priced from its catalogue entry: two units at the
  // default price.
  const added = await ops.addWorkItem(orderId, { name: entry!.name, quantity: 2, catalogEntryId: entry!.id });
  // This has to happen before the total is applied, otherwise the planned work would still count.
  // Work items spell the status cancelled, whereas parts and approvals use canceled.
  await ops.updateWorkItem(planned!.id, { status: 'cancelled' });
  expect(await ops.applyWorkTotal(orderId)).toBe(2 * entry!.defaultPrice!);
  // The order was picked out of world before the calls, so this also shows that the simulated
  // server changed that same record.
  expect(order.labor_amount).toBe(added.total);
  expect(await ops.getProfitability(orderId)).toMatchObject({ orderTotal: added.total! + order.parts_amount });
  expect(await ops.getDeliveryReadiness(orderId)).toMatchObject({ ready: false, strictMode: false });
});

// Profitability is requested through ops, which turns the refusal into a StateError with a
// sentence. Applying the total goes through api, whose HttpError reaches the caller unchanged.
// Reading the work still succeeds, only without its amounts.
test('who may not see amounts is told so in words, or gets the plain refusal where a screen decides', async () => {
  const { world } = await signIn('employee');
  const orderId = String(world.serviceOrders[0]!.id);
  await expect(ops.getProfitability(orderId)).rejects.toEqual(new StateError('Bu işlem için yetkiniz yok.'));
  await expect(ops.applyWorkTotal(orderId)).rejects.toBeInstanceOf(HttpError);
  expect((await ops.getWorkItems(orderId))[0]!.total).toBeUndefined();
});

// A quantity that arrives as the text '2' is not accepted and falls back to 1, and entries that
// are not objects are dropped. A bare array, or data holding a single object, counts as no work at
// all.
test.each([
  [
    { data: [{ id: 5, quantity: '2', measurements: null }, null, 'x'] },
    [{ id: '5', quantity: 1, status: 'planned', statusLabel: 'Planlandı', measurements: [] }],
  ],
  [[{ id: 5 }], []],
  [{ data: { id: 5 } }, []],
])('work items from %j', async (body, items) => {
  const { network } = startSession();
  network.intercept = () => Response.json(body);
  expect(await ops.getWorkItems('1')).toMatchObject(items);
});

test('a web page in place of an answer is an error, never an order without work', async () => {
  const { network } = startSession();
  network.intercept = () => new Response('<html>Otel Wi-Fi</html>');
  // The three reads cover both ways of sending, api and ops, and both shapes of answer, a list and
  // a single object.
  for (const read of [ops.getWorkItems('1'), ops.getTasks('1'), ops.getDeliveryReadiness('1')]) {
    await expect(read).rejects.toBeInstanceOf(FormatError);
  }
});
