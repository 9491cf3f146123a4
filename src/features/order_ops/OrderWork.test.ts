/*
 * Exercises OrderWork in a demo session whose backend works on the rows in world, so that a test
 * can alter a row as a colleague would and then compare the stored order with what the page holds.
 * A test opens the work through start, changes lines, and calls applyTotal, since no change of a
 * line sends the labour amount by itself. The later tests interfere with the network, mostly to
 * let a write reach the backend while its reply gets lost.
 */
import { expect, test } from 'vitest';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { Repetition } from '~/core/network/repeatLost';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { sumOf } from '~/core/utils/sumOf';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { type DEMO_USERS, signIn } from '~/testing/session';
import type { OrderRow } from '../../../backend/seeds/orders';
import type { WorkItemRow } from '../../../backend/seeds/orderWork';
import { orderWorkProvider } from './orderWorkProvider';

async function start(as: keyof typeof DEMO_USERS = 'owner', amounts: Partial<OrderRow> = {}) {
  const session = await signIn(as);
  const { container, world } = session;
  // applyTotal decides by the user's access at the moment of the call, so the user has to be
  // loaded before a test goes on.
  await expect.poll(() => container.read(currentUserProvider)).toBeDefined();
  const order = world.serviceOrders.find(({ status }) => status === 'in_progress')!;
  // Before the work is read, because the constructor decides from this amount whether it was
  // entered by hand.
  Object.assign(order, amounts);
  const work = await container.read(orderWorkProvider(String(order.id)).future);
  return { ...session, order, work, version: () => container.read(dataVersionProvider) };
}

test('the labour amount follows the work, but for a member without the right and one who enters it by hand', async () => {
  const { work, order, version } = await start();
  const before = order.labor_amount;
  await work.add({ name: 'Kontrol', quantity: 2, unitPrice: 100.5 });
  await work.applyTotal();
  // Two pieces at 100.5 make the 201.
  expect([order.labor_amount, work.total, work.state.laborAmount]).toEqual(Array(3).fill(before + 201));
  // From applyTotal, after its write; adding the line must not raise it as well.
  expect(version()).toBe(1);

  work.setTotalManual(true);
  // The last line is the one of 201 from above, so the total falls back while the order keeps its
  // amount.
  await work.setStatus(work.state.items.at(-1)!, 'cancelled');
  await work.applyTotal();
  expect([order.labor_amount, work.total]).toEqual([before + 201, before]);

  const manager = await start('manager');
  await manager.work.setStatus(manager.work.state.items[0]!, 'cancelled');
  await manager.work.applyTotal();
  // Each session starts from the same seeds, so the amount from the first one serves for
  // comparison here.
  expect(manager.order.labor_amount).toBe(before);
});

test('an amount that was agreed on stays until somebody has the work decide', async () => {
  const { work, order } = await start('owner', { labor_amount: 3000 });
  const before = work.total;
  // 3000 is not what the seeded lines come to, so the constructor takes it as entered by hand.
  expect(work.state.isTotalManual).toBe(true);
  await work.add({ name: 'Yol testi', quantity: 1, unitPrice: 250 });
  await work.applyTotal();
  expect(order.labor_amount).toBe(3000);
  work.setTotalManual(false);
  // The order still holds the 3000 this page was opened with, so #mindByHand lets it be written
  // over.
  await work.applyTotal();
  expect(order.labor_amount).toBe(before + 250);
});

test.each<[string, (items: WorkItemRow[], first: WorkItemRow) => unknown]>([
  ['adds work', (items, first) => items.push({ ...first, id: 9_001, total: 6_000.5 })],
  ['cancels work', (_, first) => Object.assign(first, { status: 'cancelled' })],
])('a colleague who may not change payments %s: it counts with the next change, on every page', async (_, act) => {
  const { container, world, order, work: open } = await start();
  const isOfOrder = ({ service_order_id }: WorkItemRow) => service_order_id === order.id;
  // Only the line changes, not the order's amount, which now fits the work as it was before. That
  // must not pass for an amount entered by hand.
  act(world.workItems, world.workItems.find(isOfOrder)!);
  const source = orderWorkProvider(String(order.id));
  container.invalidate(source);
  // The page that has just loaded goes first; the one opened before the change then meets an
  // amount that was written without it.
  for (const work of [await container.read(source.future), open]) {
    // Without a price, so that what was cancelled may be all there was.
    await work.add({ name: 'Kontrol', quantity: 1 });
    await work.applyTotal();
    // Summed from the backend's rows rather than from work.total, so that a page with outdated
    // lines cannot confirm itself.
    const valid = world.workItems.filter((item) => isOfOrder(item) && item.status !== 'cancelled');
    expect([order.labor_amount, work.state.isTotalManual]).toEqual([
      sumOf(valid.map(({ total }) => total ?? 0)),
      false,
    ]);
  }
});

test('whoever has the work decide over an amount that may have been agreed on reads what it was', async () => {
  const { container, world, order, work: open } = await start();
  const sum = order.labor_amount;
  const first = world.workItems.find(({ service_order_id }) => service_order_id === order.id)!;
  // For free, as the customer was told: then the amount is what the work came to before.
  world.workItems.push({ ...first, id: 9_001, total: 150 });
  const source = orderWorkProvider(String(order.id));
  container.invalidate(source);
  for (const work of [open, await container.read(source.future)]) {
    // The first pass has raised the amount by 150; the second page has to meet the same start.
    order.labor_amount = sum;
    // The open page lacks the line of 150, and the reloaded one found an amount that differed from
    // its lines, so it knows none. For neither is this merely its own change.
    expect(await work.applyTotal()).toBe(
      `İşçilik tutarı ${FormatUtils.tl(sum)} idi, ${FormatUtils.tl(sum + 150)} oldu.`,
    );
    await work.add({ name: 'Kontrol', quantity: 1, unitPrice: 0 });
    // A free line leaves the amount as it was, so there is nothing to tell.
    expect(await work.applyTotal()).toBeUndefined();
  }
});

test('when the order could not be read, its work is billed all the same', async () => {
  const { container, network, order } = await start();
  const source = orderWorkProvider(String(order.id));
  // Fails just the request for the order itself, so the lines still load and only the labour
  // amount stays unknown.
  network.intercept = ({ url }) => (url.endsWith(`/${order.id}`) ? new Response('', { status: 503 }) : undefined);
  container.invalidate(source);
  const work = await container.read(source.future);
  // applyTotal asks for the order again, and would fail too if this stayed.
  network.intercept = undefined;
  const before = order.labor_amount;
  await work.add({ name: 'Yol testi', quantity: 1, unitPrice: 250 });
  await work.applyTotal();
  expect(order.labor_amount).toBe(before + 250);
});

test('an order without a labour amount gets that of the work that was planned for it', async () => {
  // Zero must not count as an amount entered by hand, or applyTotal would return without writing.
  const { work, order } = await start('owner', { labor_amount: 0 });
  expect(work.total).toBeGreaterThan(0);
  await work.applyTotal();
  expect(order.labor_amount).toBe(work.total);
});

test('one that a colleague enters meanwhile is told, and stays', async () => {
  const { work, order } = await start();
  order.labor_amount = 1250;
  await work.setStatus(work.state.items[0]!, 'done');
  // This is only a part of the message: applyTotal puts its own sentence before the one from
  // #mindByHand.
  await expect(work.applyTotal()).rejects.toThrow('Bu arada başka tutar girilmiş: ₺1.250');
  expect([order.labor_amount, work.state.isTotalManual]).toEqual([1250, true]);
});

test('work without a price is not free', async () => {
  const { work, order } = await start('owner', { labor_amount: 3000 });
  await work.setStatus(work.state.items[0]!, 'cancelled');
  await work.add({ name: 'Kontrol', quantity: 1 });
  // 3000 opened as entered by hand. Without this, applyTotal would return early and never get to
  // the check for unpriced work.
  work.setTotalManual(false);
  await work.applyTotal();
  expect(order.labor_amount).toBe(3000);
});

test('a line that a colleague has finished is shown as finished, and not begun again', async () => {
  const { work, world } = await start();
  const [line] = work.state.items;
  const row = world.workItems.find(({ id }) => String(id) === line!.id)!;
  row.status = 'done';
  await expect(work.setStatus(line!, 'cancelled')).rejects.toThrow('Durum bu arada değişti: Tamamlandı');
  // setStatus puts the line it has just read into the state before it checks the step, so the page
  // is right even though the step was refused.
  expect([row.status, work.state.items[0]!.status]).toEqual(['done', 'done']);
});

test('a step whose reply is lost on the way is taken once, and counts', async () => {
  const { work, network, backend, world } = await start();
  Repetition.pausesMs = [0];
  let writes = 0;
  network.intercept = async (request) => {
    if (request.method !== 'PUT') return undefined;
    writes++;
    // The backend carries out the write before the error is thrown. Reading the line again then
    // shows it cancelled, and no second PUT may follow.
    await backend.fetch(request);
    throw new TypeError('Failed to fetch');
  };
  const [line] = work.state.items;
  await work.setStatus(line!, 'cancelled');
  const row = world.workItems.find(({ id }) => String(id) === line!.id)!;
  expect([writes, row.status, work.state.items[0]!.status]).toEqual([1, 'cancelled', 'cancelled']);
});

test('after a single lost reply, what was measured is stored and the labour amount known', async () => {
  const { work, network, backend, order } = await start();
  Repetition.pausesMs = [0];
  const lost = new Set<string>();
  network.intercept = async (request) => {
    // Loses the first reply for each address and lets the repeated request through.
    if (request.method === 'GET' || lost.has(request.url)) return undefined;
    lost.add(request.url);
    await backend.fetch(request);
    throw new TypeError('Failed to fetch');
  };
  const fields = [{ code: 'aku', label: 'Akü', type: 'number', shareable: false }] as const;
  const edited = { aku: { code: 'aku', value: 12.4, share: false } };
  await work.measure(work.state.items[0]!, fields, { known: [{}], edited });
  expect(work.state.items[0]!.measurements).toEqual([edited.aku]);
  await work.applyTotal();
  expect(work.state.laborAmount).toBe(order.labor_amount);
  // One address for the measurements, one for the labour amount.
  expect(lost.size).toBe(2);
});

test('whoever types the next line after a lost reply keeps the one before', async () => {
  const { work, network } = await start();
  const count = work.state.items.length;
  network.deaf = true;
  await expect(work.add({ name: 'Yağ değişimi', quantity: 1 })).rejects.toThrow();
  network.deaf = false;
  // The names are far enough apart for this to be another line and not a correction of the first.
  // As the last attempt failed, add also reads the whole list again, which brings in the line
  // whose reply was lost.
  await work.add({ name: 'Balata', quantity: 1 });
  expect(work.state.items.slice(count)).toMatchObject([
    { name: 'Yağ değişimi', status: 'planned' },
    { name: 'Balata', status: 'planned' },
  ]);
});

test('work whose reply was lost is there once', async () => {
  const { work, network, world } = await start();
  const count = world.workItems.length;
  network.deaf = true;
  const item = { name: 'Yağ değişimi', quantity: 1, unitPrice: 750 };
  await expect(work.add(item)).rejects.toThrow();
  network.deaf = false;
  await work.add(item);
  // A cancelled row would count here too, so the repeated add may not leave a second one behind.
  expect(world.workItems).toHaveLength(count + 1);
  expect(work.state.items.at(-1)).toMatchObject({ name: 'Yağ değişimi', total: 750 });
});

test.each([
  ['motorcycle', true],
  ['car', false],
  [undefined, true],
])('work on the chain is proposed for a %s: %s', async (kind, isProposed) => {
  const { container, world, network } = await signIn();
  const order = world.serviceOrders[0]!;
  world.vehicles.find(({ id }) => id === order.vehicle_id)!.vehicle_kind = kind;
  // Without a kind the vehicle cannot even be read; the catalog must then leave nothing out.
  network.intercept = ({ url }) => (!kind && /vehicles/.test(url) ? new Response('', { status: 500 }) : undefined);
  const { catalog } = await container.read(orderWorkProvider(String(order.id)).future);
  expect(catalog.some(({ name }) => name === 'Zincir ve dişli değişimi')).toBe(isProposed);
});
