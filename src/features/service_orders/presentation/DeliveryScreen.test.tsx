/*
 * Runs the app against an in-memory world and drives the delivery page of one order through its
 * Turkish labels. A test starts the app, acts on the form, then checks what the page says, what
 * the world now holds or which requests were recorded. Changing the world directly after the start
 * plays a colleague working elsewhere, since the open form doesn't learn of it by that. Network
 * hooks play lost, empty or failing replies. Most waiting is done by retried expectations, so a
 * plain expect has to come after something that proves the page is ready.
 */
import { expect, onTestFinished, test } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { startApp } from '~/testing/app';
import { demoWorld } from '../../../../backend/world';

type App = Awaited<ReturnType<typeof startApp>>;

/**
 * The order the tests open. Its labour of ₺1.800 and its parts of ₺2.350 make the ₺4.150 that are
 * still to be paid.
 */
const READY = 162;

const field = ({ screen }: App, name: string) => screen.getByRole('textbox', { name });
const deliver = ({ screen }: App) => screen.getByRole('button', { name: 'Teslim Edildi olarak işaretle' }).click();
/**
 * Cuts each recorded PUT down to the last segment of its path and its body, in the order they were
 * sent, so comparing the list also checks the sequence. A path ending in /delivery becomes
 * 'delivery'.
 */
const writes = ({ world }: App) =>
  world.requests
    .filter(({ method }) => method === 'PUT')
    .map(({ path, body }) => [path.split('/').at(-1), body as object]);
/**
 * Looks the order up anew on each call, so a poll sees the current row. Tests also assign to the
 * result, which changes the world itself. It asks for no more than a world, so it also works
 * before the app is started.
 */
const orderIn = ({ world }: Pick<App, 'world'>) => world.serviceOrders.find(({ id }) => id === READY)!;

test('a vehicle is handed over to its owner, and the customer told', async () => {
  const app = await startApp({ as: 'owner', at: `/orders/${READY}/delivery` });
  const { screen, router } = app;
  await expect.element(screen.getByText('Kalan ödeme: ₺4.150')).toBeVisible();
  await expect.element(screen.getByText('Parçalar takıldı (zorunlu)')).toBeVisible();
  await field(app, 'Teslim Notu').fill('Yedek anahtar verildi');
  await screen.getByRole('switch', { name: /vitrinde/ }).click();
  await deliver(app);
  await expect.element(screen.getByRole('dialog', { name: 'Araç teslim edildi' })).toBeVisible();
  // The name and phone were not typed here: the form had filled them in. The delivery has to be
  // sent before the photo consent, as the list keeps the order of sending.
  expect(writes(app)).toMatchObject([
    [
      'delivery',
      { delivered_to_name: 'Serkan Yalçın', delivered_to_phone: '05335550123', delivery_note: 'Yedek anahtar verildi' },
    ],
    ['photo-consent', { photo_consent: true }],
  ]);
  await screen.getByRole('button', { name: 'Mesaj Gönder' }).click();
  await expect.poll(() => router.current?.location).toBe(`/orders/${READY}/notify?template=delivered`);
});

test('what a price may lack is named, here and where the money is taken', async () => {
  const app = await startApp({ as: 'owner', at: `/orders/${READY}/delivery` });
  const { router, screen, world } = app;
  await expect.element(screen.getByText('Kalan ödeme: ₺4.150')).toBeVisible();
  // Checked only after the remaining amount is visible, or the text could be absent merely because
  // the page is still loading.
  expect(screen.container).not.toHaveTextContent('Kalem toplamı');
  // Picks an existing row of this order as a model. The copies below differ only in their id and
  // the values that matter, so they stay complete rows.
  const isOfOrder = (row: { service_order_id: number }) => row.service_order_id === READY;
  // A colleague without the right to bill it has added work, a part has no price yet, and the customer wants more.
  world.workItems.push({ ...world.workItems.find(isOfOrder)!, id: 9_001, total: 6_000.5 });
  world.orderParts.push({ ...world.orderParts.find(isOfOrder)!, id: 9_002, sale_price: null });
  // Of the two approvals only the one agreed to by phone may count: the hint has to say ₺2.000,
  // not ₺2.700 with the rejected ₺700 added.
  const approval = { ...world.approvals[0]!, service_order_id: READY };
  world.approvals.push({ ...approval, id: 9_003, status: 'phone_approved', amount: 2_000 });
  world.approvals.push({ ...approval, id: 9_004, status: 'rejected', amount: 700 });
  const APPROVED = 'Onaylanan ek iş ₺2.000: tutara dahil mi?';
  // The part without a price is counted separately and adds nothing to the sum, which stays
  // ₺2.350. Its count is held together by non-breaking spaces, which the expected text has to
  // contain too.
  const PARTS = 'Parça toplamı: ₺2.350 +\u00a01\u00a0fiyatsız parça';
  await screen.getByRole('button', { name: 'Ödeme Al' }).click();
  // The items now sum to ₺7.800,50: the ₺1.800 there were before and the colleague's ₺6.000,50.
  // The price of the labour is still ₺1.800, and that difference is what the hint makes visible.
  await expect.element(field(app, 'İşçilik (₺)')).toHaveAccessibleDescription(`Kalem toplamı: ₺7.800,50 · ${APPROVED}`);
  await expect.element(field(app, 'Parça (₺)')).toHaveAccessibleDescription(PARTS);
  await field(app, 'Ödenen (₺)').fill('4150');
  await screen.getByRole('button', { name: 'Ödemeyi Kaydet' }).click();
  await expect.poll(() => orderIn(app).payment_status).toBe('paid');
  // Paying the old price in full makes the order paid, yet the delivery page still has to name
  // what that price may lack.
  router.go(`/orders/${READY}/delivery`);
  await expect.element(screen.getByText('İşçilik: ₺1.800')).toBeVisible();
  await expect.element(screen.getByText('Kalem toplamı: ₺7.800,50')).toBeVisible();
  await expect.element(screen.getByText(APPROVED)).toBeVisible();
  await expect.element(screen.getByText(PARTS)).toBeVisible();
});

test('a vehicle whose form was opened on Friday and saved on Monday has left on Monday', async () => {
  const app = await startApp({ as: 'owner', at: `/orders/${READY}/delivery` });
  await field(app, 'Teslim Notu').fill('Yıkandı');
  // 72 hours lead from a Friday to the Monday after it. The clock then stands still at this
  // moment, which is why the stored time can be compared exactly at the end.
  const monday = AppClock.now().add({ hours: 72 });
  // What replace returns is run when the test ends, even a failed one, so that the moved clock
  // doesn't leak into other tests.
  onTestFinished(AppClock.replace(() => monday));
  app.phone.resume();
  await expect.element(app.screen.getByText(`Teslim Tarihi: ${FormatUtils.date(monday)}`)).toBeVisible();
  await deliver(app);
  await expect.poll(() => orderIn(app).status).toBe('delivered');
  // Compares moments and not texts, as the same instant can be written in several ways.
  expect(Temporal.Instant.from(orderIn(app).actual_delivery_at!).equals(monday)).toBe(true);
});

test('with the vehicle goes a card, unless it has one', async () => {
  const app = await startApp({ as: 'owner', at: `/orders/${READY}/delivery` });
  const { screen, world } = app;
  // Kept as the world's own object, so that its vehicle_id can be read after the app has assigned
  // it.
  const card = world.cards.find(({ status }) => status === 'unassigned')!;
  await deliver(app);
  await screen.getByRole('button', { name: 'Bakım kartı ver' }).click();
  await screen.getByRole('textbox', { name: 'Seri no ya da kart linki' }).fill(card.serial);
  await screen.getByRole('button', { name: 'Araca bağla' }).click();
  await screen.getByRole('button', { name: 'Tamam' }).click();
  await expect.element(screen.getByRole('heading', { name: 'İş Emirleri' })).toBeVisible();
  expect(card.vehicle_id).toBe(orderIn(app).vehicle_id);

  // Puts the order back to ready while the card stays with the vehicle. The second delivery
  // therefore has to go straight to the question about the message.
  Object.assign(orderIn(app), { status: 'ready' });
  app.router.go(`/orders/${READY}/delivery`);
  await deliver(app);
  await expect.element(screen.getByText('Müşteriye "Teslim Edildi" mesajı göndermek ister misiniz?')).toBeVisible();
});

test('when a colleague was faster, nobody is told that this delivery is kept', async () => {
  const app = await startApp({ as: 'owner', at: `/orders/${READY}/delivery` });
  await field(app, 'Teslim Alan Ad Soyad *').fill('Derya Bulut');
  // Happens while the form is open and still shows the order as ready, so the conflict can come to
  // light only on delivering.
  Object.assign(orderIn(app), { status: 'delivered', delivered_to_name: 'Serkan Yalçın', photo_consent: true });
  await deliver(app);
  const told = /^Teslim tamamlanamadı: .* teslim edilmiş\. İş emrini açıp durumu kontrol edin\.$/;
  await expect.element(app.screen.getByText(told)).toBeVisible();
  // The refused form keeps what was typed, while the order keeps the name and the consent the
  // colleague saved.
  await expect.element(field(app, 'Teslim Alan Ad Soyad *')).toHaveValue('Derya Bulut');
  expect(orderIn(app)).toMatchObject({ delivered_to_name: 'Serkan Yalçın', photo_consent: true });
});

test('what a colleague has canceled meanwhile is not reopened, however often it is tried', async () => {
  const app = await startApp({ as: 'owner', at: `/orders/${READY}/delivery` });
  // Waits until the form has been filled from the order that is still ready. Canceling earlier
  // could let the page load the canceled order and miss the case.
  await expect.element(field(app, 'Teslim Alan Ad Soyad *')).toHaveValue('Serkan Yalçın');
  orderIn(app).status = 'canceled';
  // The message is closed after the first round, so the one seen in the second round must come
  // from the second attempt.
  for (const _ of [1, 2]) {
    await deliver(app);
    await expect
      .element(app.screen.getByText(/^Teslim tamamlanamadı: .*: İptal Edildi\. İş emrini açıp/))
      .toBeVisible();
    await app.screen.getByRole('button', { name: 'Kapat' }).click();
  }
  // A request still under way would be missed by an immediate check. The empty list shows that not
  // a single PUT was sent, so the refusal came before any writing.
  await app.atRest();
  expect(writes(app)).toEqual([]);
});

test('a delivery is not believed to be done because somebody answers', async () => {
  const app = await startApp({ as: 'owner', at: `/orders/${READY}/delivery` });
  // Answers a PUT with success and an empty object without letting the backend see it. Returning
  // undefined lets other requests through.
  app.network.intercept = ({ method }) => (method === 'PUT' ? Response.json({}) : undefined);
  await deliver(app);
  await expect.element(app.screen.getByText(/^Teslim tamamlanamadı: Sunucu teslimi kaydetmedi\./)).toBeVisible();
});

test('a delivery whose reply was lost is found to be done', async () => {
  const app = await startApp({ as: 'owner', at: `/orders/${READY}/delivery` });
  const { network, backend, screen } = app;
  await expect.element(field(app, 'Teslim Alan Telefon')).toHaveValue('05335550123');
  // The backend carries out the PUT first, and only then is its reply swapped for the kind of
  // error a browser's fetch throws when the connection fails.
  network.intercept = (request) =>
    request.method === 'PUT'
      ? backend.fetch(request).then(() => Promise.reject(new TypeError('Failed to fetch')))
      : undefined;
  await deliver(app);
  await screen.getByRole('button', { name: 'Hayır' }).click();
  await expect.element(screen.getByRole('heading', { name: 'İş Emirleri' })).toBeVisible();
});

test('a customer without a phone number gets the one of whoever fetches the vehicle', async () => {
  const world = demoWorld();
  // Changed before the app starts, so the form finds no number to fill in and asks for one.
  const customer = world.customers.find(({ id }) => id === orderIn({ world }).customer_id)!;
  customer.phone = null;
  const app = await startApp({ as: 'owner', at: `/orders/${READY}/delivery`, world });
  const phone = field(app, 'Teslim Alan Telefon *');
  await field(app, 'Teslim Alan Ad Soyad *').fill(' Al ');
  // The first has no digits at all; the second has 10, one short of the 11 in 0532 (111) 22 33,
  // which is accepted below.
  for (const lacking of ['Numarası yok', '0532 777 20 0']) {
    await phone.fill(lacking);
    await deliver(app);
    await expect.element(phone).toHaveAccessibleDescription('Teslimden önce müşterinin telefonunu girin');
  }
  // " Al " was typed as the name: without its spaces it has two letters and is refused, while
  // "Ali" passes.
  await expect.element(app.screen.getByText('Teslim alan kişiyi girin')).toBeVisible();
  await phone.fill('0532 (111) 22 33');
  await field(app, 'Teslim Alan Ad Soyad *').fill('Ali');
  await deliver(app);
  await expect.element(app.screen.getByRole('dialog', { name: 'Araç teslim edildi' })).toBeVisible();
  // The number lands on the customer exactly as typed, with its brackets and spaces.
  expect(customer.phone).toBe('0532 (111) 22 33');
});

test('whoever is shown no phone numbers has to type none, and one that is typed is kept', async () => {
  const world = demoWorld();
  world.memberships[0]!.permissions = ['orders.deliver'];
  // Both starts share one world, so the second finds what the first has stored. The first screen
  // is unmounted in between, as its elements would otherwise be found too.
  const open = () => startApp({ as: 'owner', at: `/orders/${READY}/delivery`, world });
  const isDone = ({ screen }: App) =>
    expect.element(screen.getByRole('dialog', { name: 'Araç teslim edildi' })).toBeVisible();
  const first = await open();
  await deliver(first);
  await isDone(first);
  await first.screen.unmount();

  Object.assign(orderIn(first), { status: 'ready' });
  const app = await open();
  await field(app, 'Teslim Alan Telefon').fill('0532 111 22 33');
  await deliver(app);
  await isDone(app);
  // The typed number is kept with the delivery and doesn't replace the owner's number on the
  // order.
  expect(orderIn(app)).toMatchObject({ delivered_to_phone: '0532 111 22 33', owner_phone: '05335550123' });
});

test('without the right to deliver, nothing is asked of the server', async () => {
  const { screen, world, atRest } = await startApp({ as: 'employee', at: `/orders/${READY}/delivery` });
  await expect.element(screen.getByText('Araç teslimi yetkiniz yok')).toBeVisible();
  await atRest();
  // Other requests of the start are allowed; only those whose path names this order would show
  // that the page asked despite the missing right.
  expect(world.requests.filter(({ path }) => path.includes(`service-orders/${READY}`))).toEqual([]);
});

test('an order that could not be read is not said to be missing', async () => {
  const app = await startApp({ as: 'owner', at: '/settings' });
  app.network.down = true;
  void app.router.push(`/orders/${READY}/delivery`);
  // The offer to try again is what tells a failed reading from an order that doesn't exist. The
  // tap comes while the network is still down; it is up again before the app is resumed.
  await app.screen.getByRole('button', { name: 'Tekrar dene' }).first().click();
  app.network.down = false;
  app.phone.resume();
  await expect.element(field(app, 'Teslim Alan Ad Soyad *')).toHaveValue('Serkan Yalçın');
});
