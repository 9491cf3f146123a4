/*
 * Runs the reports page in a started app against a small made-up world, from the figures through
 * the sheets to the pages behind them. The tests cover the date range, the fallback from the
 * server's figures to the phone's, and what is shown without certain rights. Where the server's
 * reply matters, it is intercepted before the page is opened.
 */
import { expect, test } from 'vitest';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

/** Three orders of today, one of them paid in part, and one of long ago that is still owed for. */
function smallWorld() {
  // Orders 1 and 4 are owed for: 1000 − 250.50 leaves 749.50, and 70 is unpaid since 2020. Orders
  // 2 and 3 cost nothing, so they never count as unpaid.
  const world = demoWorld();
  const now = new Date().toISOString();
  // Discount, parts and payments are zeroed so that labor alone sets what an order costs.
  const order = { ...world.serviceOrders[0]!, discount_amount: 0, parts_amount: 0, paid_amount: 0, intake_at: now };
  world.serviceOrders = [
    { ...order, id: 1, vehicle_id: 2, status: 'in_progress', labor_amount: 1000, paid_amount: 250.5 },
    { ...order, id: 2, vehicle_id: 999, customer_id: null, status: 'ready', labor_amount: 0 },
    { ...order, id: 3, status: 'ready', labor_amount: 0 },
    { ...order, id: 4, status: 'delivered', labor_amount: 70, intake_at: '2020-01-05T09:00:00Z' },
  ];
  return world;
}

test('behind each figure are its orders, and the range outlives a look at one of them', async () => {
  const { screen, router, world } = await startApp({ as: 'owner', at: '/reports', world: smallWorld() });
  const button = (name: string | RegExp) => screen.getByRole('button', { name, exact: true });
  await button('Ödeme Bekleyenler: 2').click();
  await expect.element(screen.getByText('2 kayıt', { exact: true })).toBeVisible();
  await button(/^34 CYR 215.* • Kalan: ₺749,50$/).click();
  // The sheet has left the stack by now: only the reports and the payment page remain, so going
  // back leads straight to the reports.
  expect(router.stack.state.map(({ kind }) => kind)).toEqual(['page', 'page']);
  expect(router.current?.path).toBe('/orders/1/payment');
  router.back();

  // Order 4 is from 2020, so its row is there only while no range is set.
  await expect.element(button('Teslim Edildi: 1')).toBeVisible();
  await button('Tüm zamanlar').click();
  const today = IstanbulTime.today();
  const yesterday = today.subtract({ days: 1 });
  // The later day is tapped first, yet the request below runs from yesterday to today.
  for (const day of [today, yesterday]) await button(FormatUtils.longDate(day)).click();
  await button('Uygula').click();
  await expect.element(button('Teslim Edildi: 1')).not.toBeInTheDocument();
  await expect.poll(() => world.requests.at(-1)?.path).toMatch(`/mobile-summary?from=${yesterday}&to=${today}`);
  await button('Teslime Hazır: 2').click();
  // Vehicle 999 does not exist and there is no customer, so both names are dashes.
  await button(/^—.*- • /).click();
  expect(router.current?.path).toBe('/orders/2');
  router.back();
  // The range is still in force after the visit: otherwise the delivered order would be counted
  // again.
  await expect.element(button('Teslime Hazır: 2')).toBeVisible();
  await button('Filtreyi temizle').click();
  await expect.element(button('Teslim Edildi: 1')).toBeVisible();
});

test.each([
  [
    'the server, which may know of more orders than the phone',
    () => {
      // The phone knows 3 open orders and the server counts 40, hence "3 / 40 kayıt". What is
      // outstanding mixes both sources: 9000 from the server less the 250.50 collected on the
      // phone gives 8749.50.
      const dashboard = { open: 40, due_today: 0, unpaid: 0 };
      return Response.json({ data: { dashboard, month: { count: 7, revenue: 9000 }, status_counts: { ready: 5 } } });
    },
    ['Açık İş Emirleri: 40', 'Aylık Ciro Tahmini: ₺9.000', 'Teslime Hazır: 5'],
    '3 / 40 kayıt (son kayıtlar)',
    '₺8.749,50',
  ],
  [
    'the phone, when the server does not',
    () => Response.json({}, { status: 500 }),
    ['Açık İş Emirleri: 3', 'Aylık Ciro Tahmini: ₺1.000', 'Teslime Hazır: 2'],
    '3 kayıt',
    '₺749,50',
  ],
])('counted by %s', async (_, summary, figures, listed, outstanding) => {
  const { screen, network, router } = await startApp({ as: 'owner', mode: 'customer', world: smallWorld() });
  // Set before the page is opened, so that its request for the summary already meets this reply.
  network.intercept = ({ url }) => (url.includes('/mobile-summary') ? summary() : undefined);
  router.go('/reports');
  for (const name of figures) await expect.element(screen.getByRole('button', { name })).toBeVisible();
  await expect.element(screen.getByText(outstanding, { exact: true })).toBeVisible();
  await screen.getByRole('button', { name: figures[0] }).click();
  await expect.element(screen.getByText(listed, { exact: true })).toBeVisible();
});

test('who may see reports, but not the amounts of an order, never reads that there are none', async () => {
  const world = smallWorld();
  // Reports may be seen, but the phone's orders come without amounts, so only the server could
  // tell what is owed.
  world.memberships[0]!.permissions = ['reports.view'];
  const { screen, network, router, container } = await startApp({ as: 'owner', mode: 'customer', world });
  network.intercept = ({ url }) => (url.includes('/mobile-summary') ? new Response('', { status: 500 }) : undefined);
  router.go('/reports');
  for (const name of ['Aylık Ciro Tahmini: —', 'Ödeme Bekleyenler: —']) {
    await expect.element(screen.getByRole('img', { name })).toBeVisible();
  }
  network.intercept = undefined;
  // Makes the page ask for its data again, this time with the world's own answer.
  bumpDataVersionRef(container);
  await expect.element(screen.getByRole('button', { name: 'Aylık Ciro Tahmini: ₺1.000' })).toBeVisible();
  // The number is now the server's, but the phone still has no list of unpaid orders, so the card
  // is no button.
  await expect.element(screen.getByRole('img', { name: 'Ödeme Bekleyenler: 2' })).toBeVisible();
});

test('without the right to see reports nothing is asked of the server', async () => {
  const { screen, world, atRest } = await startApp({ as: 'employee', mode: 'customer', at: '/reports' });
  await expect.element(screen.getByText(/«Genel ve finansal raporlar»/)).toBeVisible();
  // Waits until the app has settled, so that a late request would be caught as well.
  await atRest();
  expect(world.requests.filter(({ path }) => /reports|service-orders/.test(path))).toEqual([]);
});
