/*
 * Tests the dashboard as a member meets it: the figures and their lists, what each role sees, what
 * stays when requests fail, notices, plate search, the home tile and long lists. Most tests go
 * through `open`, which starts the app elsewhere, sets the intercept and only then enters the
 * dashboard, so that even the first requests can be answered differently. `smallWorld` supplies
 * three orders with known figures. Where timing matters, a test holds an answer back or polls
 * until the page has caught up.
 */
import { expect, test, vi } from 'vitest';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import type { PlateScanResult } from '~/core/plate/PlateScanResult';
import { PlateScanFlow } from '~/features/plate_scan/PlateScanFlow';
import { recentlyOpenedOrderIdProvider } from '~/features/quick_intake/recentlyOpenedOrderIdProvider';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';
// Its code is there before the first test begins to wait for it.
import './DashboardScreen';

// The camera flow is replaced as a whole, and a test sets the result of each scan just before it
// taps. Vitest lifts this call above the imports, so the screen gets the mock too.
vi.mock('~/features/plate_scan/PlateScanFlow', () => ({ PlateScanFlow: { open: vi.fn() } }));

type App = Awaited<ReturnType<typeof startApp>>;

/**
 * Drops host, query and the `/api/` prefix, so a request for `/api/service-orders?page=1` is
 * compared as `service-orders`.
 */
const pathOf = ({ url }: Request) => new URL(url).pathname.replace('/api/', '');
/**
 * A function and not a shared constant, because the body of a `Response` can be read only once.
 */
const broken = () => Response.json({ message: 'Server Error' }, { status: 500 });
const hero = ({ screen }: App) => screen.getByText(/Bugün serviste/);

/** Comes from the customers' half of the app, so that nothing of the dashboard has been loaded yet. */
async function open(
  answer: ((request: Request) => Response | Promise<Response> | undefined) | undefined,
  options: Parameters<typeof startApp>[0] = { as: 'owner' },
) {
  // `mode` comes after the spread, so the options of a test can't override it.
  const app = await startApp({ ...options, mode: 'customer' });
  app.network.intercept = answer;
  app.router.go('/dashboard');
  return app;
}

/** Three orders of today: one that waits for parts, one that is delivered, and one whose vehicle is not known. */
function smallWorld() {
  const world = demoWorld();
  const now = new Date().toISOString();
  // Each order costs 1000 + 250.50. With 250 paid, orders 1 and 2 have 1000.50 left, and order 3,
  // with 1250.50 paid, has nothing left.
  const order = {
    ...world.serviceOrders[0]!,
    intake_at: now,
    estimated_delivery_at: now,
    labor_amount: 1000,
    parts_amount: 250.5,
    paid_amount: 250,
  };
  // All three came in today, but only 1 and 3 are open. Order 1 alone is due today, as 2 is
  // delivered and 3 has no date. The expected total of ₺1.000,50 is that of order 1 only, so the
  // rest of a delivered order must not be counted.
  world.serviceOrders = [
    { ...order, id: 1, vehicle_id: 2, status: 'waiting_parts' },
    { ...order, id: 2, vehicle_id: 1, status: 'delivered' },
    { ...order, id: 3, vehicle_id: 999, status: 'ready', paid_amount: 1250.5, estimated_delivery_at: null },
  ];
  return world;
}

// Both rows expect the same numbers. The first takes the server's summary; the second makes it
// fail, so that `Day` counts the orders itself. If the rules of one side change, this test shows
// that the two have drifted apart.
test.each([
  ['the server', () => undefined],
  [
    'the phone, when the server has no summary',
    (request: Request) => (/summary/.test(request.url) ? broken() : undefined),
  ],
])('the day at a glance, as counted by %s, with the lists behind it', async (_, intercept) => {
  const { screen, router } = await open(intercept, { as: 'owner', world: smallWorld() });
  await expect.element(screen.getByText('2 Bugün serviste')).toBeVisible();
  for (const figure of ['1 hazır', '1 bekleyen', '1 bugün teslim', '₺1.000,50']) {
    await expect.element(screen.getByText(figure, { exact: true })).toBeVisible();
  }
  // This figure opens no list, so it is looked for as an image, while 'Parça Bekleyenler' below is
  // a button.
  await expect.element(screen.getByRole('img', { name: 'Bugün Gelenler: 3' })).toBeVisible();
  await expect.element(screen.getByRole('button', { name: /34 CYR 215.*Kalan ₺1.000,50/ })).toBeVisible();

  // Order 3 is the one without a delivery date, and its vehicle id 999 leads to no known vehicle,
  // so the tile falls back to the word 'Araç'.
  await screen.getByRole('button', { name: /Teslim tarihi yok.*Araç/ }).click();
  expect(router.current?.path).toBe('/orders/3');
  router.back();
  await screen.getByRole('button', { name: 'Parça Bekleyenler: 1' }).click();
  expect(router.current?.location).toBe('/orders?durum=waitingParts');
});

/**
 * Text or button name, with the roles that must see it. A role that is not listed must not see it,
 * so both directions are checked.
 */
const RIGHTS = {
  'Araç Kabul Et': ['owner', 'manager'],
  'Hızlı Kabul': ['owner', 'manager'],
  'Kalan Ödeme Toplamı': ['owner', 'manager', 'accounting'],
  'Kapalı günler': ['owner'],
  Referanslarım: ['owner'],
};

test.each(['owner', 'manager', 'employee', 'accounting'] as const)(
  'the %s sees what is theirs, and nothing is asked for that the server must refuse',
  async (as) => {
    const { screen, world } = await open(undefined, { as });
    // The loop below reads the page at once, without waiting. Something missing proves nothing
    // until this text has come.
    await expect.element(screen.getByText('Açık işler')).toBeInTheDocument();
    for (const [name, members] of Object.entries(RIGHTS)) {
      const isThere = screen.getByText(name, { exact: true }).or(screen.getByRole('button', { name, exact: true }));
      // The name stands on both sides only so that a failed comparison tells which entry was
      // wrong.
      expect([name, isThere.elements().length > 0]).toEqual([name, members.includes(as)]);
    }
    // These two belong to the owner: both must have been asked for by the owner, and neither by
    // anyone else.
    const asked = ['/rewards/points', '/setup-checklist'].filter((path) =>
      world.requests.some((request) => request.path.endsWith(path)),
    );
    expect(asked).toHaveLength(as === 'owner' ? 2 : 0);
  },
);

test('whatever else fails, the day and the way to take a car in are there', async () => {
  // Every request but the one for the orders fails, the server's summary included, so the hero
  // must come from the phone's own count.
  const app = await open((request) => (pathOf(request) === 'service-orders' ? undefined : broken()));
  await expect.element(hero(app)).toBeVisible();
  await expect.element(app.screen.getByRole('button', { name: 'Araç Kabul Et' })).toBeVisible();
  await expect.element(app.screen.getByText('Sunucuda geçici bir hata var', { exact: false })).toBeInTheDocument();
});

test('without orders there is a way to try again; once they are known, a failed reload takes nothing away', async () => {
  const app = await open((request) => (pathOf(request) === 'service-orders' ? broken() : undefined));
  const { screen, network, container } = app;
  const retry = screen.getByRole('button', { name: 'Tekrar dene' });
  await expect.element(retry).toBeVisible();
  await expect.element(hero(app)).not.toBeInTheDocument();
  // The plate search stands outside `OrdersSection`, so it has to survive the loss of the orders.
  await expect.element(screen.getByRole('heading', { name: 'Plaka Ara' })).toBeVisible();

  network.intercept = undefined;
  await retry.click();
  await expect.element(hero(app)).toBeVisible();
  await expect.element(retry).not.toBeInTheDocument();

  // Held back by hand, so that the page can be looked at in the middle of the reload before the
  // answer fails.
  const answer = Promise.withResolvers<Response>();
  network.intercept = (request) => (pathOf(request) === 'service-orders' ? answer.promise : undefined);
  bumpDataVersionRef(container);
  await expect.element(screen.getByRole('status', { name: 'Yükleniyor' })).toBeInTheDocument();
  // On a reload the `hidden` attribute is not set, as the orders already have a value; the
  // `former` class has to keep the old day out of sight.
  await expect.element(hero(app)).not.toBeVisible();
  answer.resolve(broken());
  // The failed reload leaves the earlier orders in place, so the error line and the day stand
  // together.
  await expect.element(retry).toBeVisible();
  await expect.element(hero(app)).toBeVisible();
});

test('a member who was turned away is told why, once', async () => {
  const { screen, router } = await startApp({ as: 'employee' });
  const notice = screen.getByText(/^Randevuları görmek için «Teklif taleplerini ve randevuları görme»/);
  router.go('/bookings');
  await expect.element(notice).toBeVisible();
  await screen.getByRole('button', { name: 'Kapat' }).click();
  // With the same code the effect has no changed dependency, so the closed notice does not return.
  // The other code below is a change and shows its own text.
  router.go('/dashboard?uyari=randevu-yetki');
  await expect.element(notice).not.toBeInTheDocument();
  router.go('/dashboard?uyari=teklif-kapali');
  await expect.element(screen.getByText('Teklif talepleri şu an kullanılamıyor.')).toBeVisible();
});

test('a plate is looked for as typed, or as the camera reads it', async () => {
  const { screen, router } = await startApp({ as: 'owner' });
  const field = screen.getByRole('textbox');
  // Spaces at the ends and small letters are put right before the search: ' 34 klm 48 ' becomes
  // '34 KLM 48', with %20 for its inner spaces.
  await field.fill(' 34 klm 48 ');
  await screen.getByRole('button', { name: 'Plakayı ara' }).click();
  expect(router.current?.location).toBe('/vehicles?q=34%20KLM%2048');

  router.go('/dashboard');
  const scan = screen.getByRole('button', { name: 'Kamerayla plaka okut' });
  // Undefined is a scan that ended without a plate: the field stays empty and the page stays where
  // it is.
  vi.mocked(PlateScanFlow.open).mockResolvedValueOnce(undefined);
  await scan.click();
  await expect.element(field).toHaveValue('');
  expect(router.current?.path).toBe('/dashboard');
  // The cast allows a result with `display` alone, the one part this search is checked for.
  vi.mocked(PlateScanFlow.open).mockResolvedValueOnce({ display: '06 BRK 719' } as PlateScanResult);
  await scan.click();
  await expect.poll(() => router.current?.location).toBe('/vehicles?q=06%20BRK%20719');
});

test('the phone shows the same figures outside the app', async () => {
  const { phone } = await startApp({ as: 'owner', world: smallWorld() });
  // The tile is no part of the page, so it is read from the fake phone and polled. Its figures are
  // strings.
  await expect.poll(() => phone.homeTile.shown).toMatchObject({ rn_in_service: '2', rn_ready: '1' });
});

test('of hundreds of vehicles that are here, only those in sight are drawn', async () => {
  const world = smallWorld();
  const [order] = world.serviceOrders;
  // Copies of the first order, which waits for parts, so all 300 count as open. The ids must
  // differ for them to be separate orders.
  world.serviceOrders = Array.from({ length: 300 }, (_, i) => ({ ...order!, id: i + 1 }));
  const { screen } = await open(undefined, { as: 'owner', world });
  await expect.element(screen.getByText('300 Bugün serviste')).toBeVisible();
  const tiles = screen.getByRole('list', { name: 'Aktif Araçlar' }).getByRole('listitem');
  // An empty list would also have fewer than 30 tiles, so the test first waits for one to be
  // drawn.
  await expect.poll(() => tiles.elements().length).toBeGreaterThan(0);
  expect(tiles.elements().length).toBeLessThan(30);
});

test('an order that was just opened shines once', async () => {
  // Begins on the settings page, so that the id is set before the dashboard's list is drawn.
  const { screen, container, router, world } = await startApp({ as: 'owner', at: '/settings' });
  const recent = container.read(recentlyOpenedOrderIdProvider.controller);
  recent.state = String(world.serviceOrders.at(-1)!.id);
  router.go('/dashboard');
  await expect.element(screen.getByText('34 KEB 206')).toBeInTheDocument();
  // The id is cleared once it has been used, which is why a later visit has nothing left to
  // highlight.
  await expect.poll(() => recent.state).toBeUndefined();
});
