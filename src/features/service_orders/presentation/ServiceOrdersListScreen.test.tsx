import { expect, test } from 'vitest';
import type { Locator } from 'vitest/browser';
import { startApp } from '~/testing/app';
import { touch } from '~/testing/touch';
import { demoWorld } from '../../../../backend/world';

const sample = demoWorld().serviceOrders.find(({ status }) => status === 'received')!;

/** Orders in these statuses, each with a vehicle of its own, due today. */
function worldWith(...statuses: string[]) {
  const world = demoWorld();
  const due = { estimated_delivery_at: Temporal.Now.instant().toString(), customer_id: 1, brought_by_phone: null };
  world.serviceOrders = statuses.map((status, i) => ({
    ...sample,
    ...due,
    id: i + 1,
    vehicle_id: i + 1,
    planned_work: `İş ${i + 1}`,
    owner_phone: i === 0 ? '0532 *** ** 33' : null,
    status,
    stages: [],
  }));
  return world;
}

type App = Awaited<ReturnType<typeof startApp>>;

const works = ({ screen }: App) =>
  screen
    .getByText(/^İş \d$/)
    .elements()
    .map(({ textContent }) => textContent);
const statusWrites = ({ world }: App) =>
  world.requests.filter(({ method }) => method === 'PUT').map(({ path, body }) => [path, body]);

/** Moves a finger over a row, from its middle. */
async function swipe(row: Locator, across: number, down = 0) {
  const { x, y, width, height } = row.element().getBoundingClientRect();
  const middle = { x: x + width / 2, y: y + height / 2 };
  const at = (part: number) => ({ x: middle.x + across * part, y: middle.y + down * part });
  return touch(at(0), at(0.2), at(0.5), at(1));
}

test('orders are listed by what an address or a chip asks for', async () => {
  const world = worldWith('received', 'ready', 'delivered', 'canceled');
  world.serviceOrders[0]!.estimated_delivery_at = null;
  const app = await startApp({ as: 'owner', at: '/orders?durum=delivered', world });
  const { screen, router } = app;
  const chip = (name: string) => screen.getByRole('button', { name, exact: true });
  const lists = (...expected: string[]) => expect.poll(() => works(app)).toEqual(expected);
  await lists('İş 3');
  await chip('Teslim Edildi').click();
  await lists('İş 1', 'İş 2', 'İş 3', 'İş 4');

  router.go('/orders?durum=ready&teslim=bugun');
  await lists('İş 2');
  await expect.element(chip('Bugün Teslim')).toHaveAttribute('aria-pressed', 'true');
  await expect.element(chip('Teslime Hazır')).toHaveAttribute('aria-pressed', 'false');
  await chip('Açık İşler').click();
  router.go('/orders?durum=ready&teslim=bugun');
  await lists('İş 1', 'İş 2');
  await chip('Parça Bekleniyor').click();
  await expect.element(screen.getByText('Bu filtrede iş emri yok')).toBeVisible();
  await chip('Yeni İş Emri').first().click();
  await expect.poll(() => router.current?.path).toBe('/intake');
});

test('a swipe moves an order on or calls its customer, and the card comes back', async () => {
  const app = await startApp({ as: 'owner', at: '/orders', world: worldWith('received', 'waiting_parts') });
  const { screen, phone } = app;
  // The list's own first row: the dashboard below shows the same order.
  await expect.element(screen.getByRole('button', { name: 'Anladım' })).toBeVisible();
  const card = screen.getByRole('button', { name: /İş 1/ });
  await expect.element(card).toHaveTextContent('34 KLM 482');
  const home = card.element().getBoundingClientRect().x;
  const comesBack = () => expect.poll(() => card.element().getBoundingClientRect().x).toBe(home);

  let letGo = await swipe(card, 100);
  await expect.element(screen.getByText('Kontrol Ediliyor').nth(1)).toBeVisible();
  // Lifted at once, it would fling the card away.
  await letGo({ restMs: 300 });
  await comesBack();
  await (await swipe(card, 20, -200))();
  await app.atRest();
  expect(statusWrites(app)).toEqual([]);

  letGo = await swipe(card, -160);
  await expect.element(screen.getByText('Müşteriyi ara').first()).toBeVisible();
  await letGo();
  await expect.poll(() => phone.launched).toEqual(['tel:05325550101']);
  await comesBack();

  await (await swipe(card, 160))();
  await screen.getByRole('button', { name: 'Geri al' }).click();
  await expect
    .poll(() => statusWrites(app))
    .toEqual([
      ['/api/service-orders/1/status', { status: 'inspection' }],
      ['/api/service-orders/1/status', { status: 'received' }],
    ]);
  await comesBack();
});

test('a finger that stays opens what the member may do', async () => {
  const world = worldWith('received');
  world.memberships.find(({ user_id }) => user_id === 4)!.permissions = [];
  const app = await startApp({ as: 'accounting', at: '/orders', world });
  const { screen, phone } = app;
  const card = screen.getByRole('button', { name: /İş 1/ });
  await expect.element(screen.getByText('İpucu: uzun basınca hızlı menü açılır.')).toBeVisible();
  await expect.element(card).toHaveTextContent('34 KLM 482');
  for (const across of [160, -160]) await (await swipe(card, across))();

  const letGo = await swipe(card, 0);
  const menu = screen.getByRole('dialog', { name: 'Hızlı menü' });
  await expect.element(menu).toBeVisible();
  await letGo();
  const offered = menu.getByRole('button').elements();
  expect(offered.map(({ textContent }) => textContent)).toEqual(['İş emrini aç', 'Plakayı kopyala']);
  await menu.getByRole('button', { name: 'Plakayı kopyala' }).click();
  await expect.poll(() => phone.copied).toEqual(['34 KLM 482']);
  await app.atRest();
  expect([phone.launched, statusWrites(app)]).toEqual([[], []]);
});

test('the gestures are explained until that is understood, above the first order', async () => {
  const { screen, router } = await startApp({ as: 'owner', at: '/orders', world: worldWith('ready', 'received') });
  const rows = screen.getByRole('listitem');
  await expect.element(rows.nth(0)).toHaveTextContent(/^İpucu: satırı sağa kaydırın → sonraki aşama; sola/);
  await expect.element(rows.nth(2)).toHaveTextContent('İş 2');
  await screen.getByRole('button', { name: 'Anladım' }).click();
  await expect.element(rows.nth(0)).toHaveTextContent('İş 1');
  router.go('/settings');
  router.go('/orders');
  await expect.element(rows.nth(0)).toHaveTextContent('İş 1');
});
