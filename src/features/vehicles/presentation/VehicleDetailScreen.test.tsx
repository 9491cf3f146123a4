import { expect, test } from 'vitest';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { startApp } from '~/testing/app';
import { demoWorld, type World } from '../../../../backend/world';

type App = Awaited<ReturnType<typeof startApp>>;

/** The first vehicle with these orders, all delivered. */
function worldWithOrders(...orders: Record<string, unknown>[]): World {
  const world = demoWorld();
  const [sample] = world.serviceOrders;
  world.serviceOrders = orders.map((order, i) => ({
    ...sample!,
    id: 1 + i,
    vehicle_id: 1,
    intake_at: '2025-03-01T09:00:00Z',
    status: 'delivered',
    ...order,
  }));
  return world;
}

const open = ({ screen }: App, name: string) => screen.getByRole('tab', { name }).click();
const failing = () => Response.json({ message: 'Server Error' }, { status: 500 });

test('what is owed is never less than nothing, for each order and in all', async () => {
  const amounts = { discount_amount: 0, payment_status: 'paid' };
  const app = await startApp({
    as: 'owner',
    at: '/vehicles/1',
    world: worldWithOrders(
      { ...amounts, labor_amount: 1000, parts_amount: 500, discount_amount: 2000, paid_amount: 0 },
      { ...amounts, labor_amount: 1500, parts_amount: 0, paid_amount: 2000 },
      { ...amounts, labor_amount: 0.1, parts_amount: 0.2, paid_amount: 0 },
    ),
  });
  await open(app, 'Ödemeler');
  const account = app.screen.getByRole('region', { name: 'Ödemeler' });
  await expect.element(account).toHaveTextContent(/Toplam Kalan₺0,30/);
  await expect.element(account).toHaveTextContent(/— ₺0Ödenen: ₺0 • Kalan: ₺0.*— ₺1\.500Ödenen: ₺2\.000 • Kalan: ₺0/);
});

test('whoever may not see amounts, delete or look into the shared history finds a lock or nothing', async () => {
  const world = demoWorld();
  world.businesses[0]!.shared_history = { can_read: false, message: 'Deneme hesabında kapalı.' };
  const app = await startApp({ as: 'employee', at: '/vehicles/1', world });
  const { screen, atRest } = app;
  await expect.element(screen.getByText('Servis Durumu')).toBeVisible();
  await atRest();
  const before = world.requests.length;
  await open(app, 'Ödemeler');
  await expect.element(screen.getByText('Yetkiniz yok')).toBeVisible();
  await atRest();
  // The app asks by itself whether a shift is running, at any moment after the start.
  expect(world.requests.slice(before).filter(({ path }) => !path.endsWith('/shifts/me'))).toEqual([]);

  await open(app, 'Ortak Geçmiş');
  await expect.element(screen.getByText('Deneme hesabında kapalı.')).toBeVisible();
  await atRest();
  expect(world.requests.filter(({ path }) => path.includes('shared-history'))).toEqual([]);
  await expect.element(screen.getByRole('button', { name: 'Aracı sil' })).not.toBeInTheDocument();
});

test('the messages about all orders stand together', async () => {
  const world = worldWithOrders({}, {});
  const [sample] = world.customerMessages;
  world.customerMessages = [1, 2].map((order) => ({
    ...sample!,
    id: order,
    service_order_id: order,
    template_type: order === 1 ? 'vehicle_received' : 'vehicle_ready',
    created_at: `2025-03-0${order}T21:30:00Z`,
  }));
  const app = await startApp({ as: 'owner', at: '/vehicles/1', world });
  await open(app, 'Bildirimler');
  await expect
    .element(app.screen.getByRole('region', { name: 'Bildirimler' }))
    .toHaveTextContent(/^Araç Hazır.*03\.03\.2025 00:30Araç Alındı.*02\.03\.2025 00:30$/);
});

test('the messages about the latest orders come first, the others as somebody scrolls', async () => {
  const orders = Array.from({ length: 40 }, (_, i) => ({ intake_at: `20${50 - i}-03-01T09:00:00Z` }));
  const world = worldWithOrders(...orders);
  const [sample] = world.customerMessages;
  world.customerMessages = world.serviceOrders.map(({ id, intake_at }) => ({
    ...sample!,
    id,
    service_order_id: id,
    created_at: intake_at,
  }));
  const app = await startApp({ as: 'owner', at: '/vehicles/1', world });
  const asked = () => world.requests.filter(({ path }) => /\d\/notifications$/.test(path)).length;
  await open(app, 'Bildirimler');
  const messages = app.screen.getByRole('region', { name: 'Bildirimler' }).getByRole('listitem');
  await expect.element(messages.first()).toHaveTextContent('01.03.2050');
  await app.atRest();
  expect(asked()).toBeLessThan(orders.length);
  await expect
    .poll(() => {
      const last = messages.elements().at(-1);
      last?.scrollIntoView();
      return last?.textContent;
    })
    .toContain('01.03.2011');
  expect(asked()).toBe(orders.length);
});

test('a look-up of the shared history that failed can be repeated', async () => {
  const app = await startApp({ as: 'owner', at: '/vehicles/2' });
  const { screen, network } = app;
  network.intercept = ({ url }) => (url.includes('shared-history/search') ? failing() : undefined);
  await open(app, 'Ortak Geçmiş');
  const retry = screen.getByRole('button', { name: 'Tekrar dene' });
  await expect.element(retry).toBeVisible();
  network.intercept = undefined;
  await retry.click();
  await expect.element(screen.getByText('Başka bir servis')).toBeVisible();
});

test('a vehicle that could not be loaded is there once the line is back, and stays on the screen until it is gone', async () => {
  const { screen, network, phone, container, world, router } = await startApp({ as: 'owner', address: '/settings' });
  network.down = true;
  void router.push('/vehicles/1');
  await expect.element(screen.getByText('Bağlantı yok')).toBeVisible();
  network.down = false;
  phone.resume();
  await expect.element(screen.getByText('Fiat Egea (2019)')).toBeVisible();

  network.down = true;
  bumpDataVersionRef(container);
  await expect.element(screen.getByRole('status').getByText(/^İnternet bağlantısı yok/)).toBeVisible();
  await expect.element(screen.getByText('Fiat Egea (2019)')).toBeVisible();

  network.down = false;
  world.vehicles = [];
  bumpDataVersionRef(container);
  await expect.element(screen.getByText('Araç bulunamadı')).toBeVisible();
});
