import { assert, expect, test } from 'vitest';
import { path } from '~/core/utils/path';
import { ApiServiceOrderRepository } from '~/data/api/ApiServiceOrderRepository';
import { sets } from '~/data/api/acts';
import { ops } from '~/data/api/requests';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { PaymentMethod } from '~/domain/enums/PaymentMethod';
import { PaymentRecorder } from '~/features/payments/PaymentRecorder';
import { startApp } from '~/testing/app';
import { Dice } from '~/testing/storm/Dice';
import { demoWorld } from '../../backend/world';

type App = Awaited<ReturnType<typeof startApp>>;

type Amount = 'labor' | 'parts' | 'discount' | 'paid';

/** What has become of an order, its amounts in whole kuruş. */
interface Entry extends Record<Amount, number> {
  readonly id: string;
  readonly isOfThisMonth: boolean;
  method?: PaymentMethod;
  state: 'open' | 'delivered' | 'canceled';
  isOnAccount?: boolean;
  /** In how many days it is to be paid. */
  due?: number;
}

const CUSTOMER = 1;
const VEHICLE = 1;
const MOVES = 120;
const METHODS = ['cash', 'card', 'bankTransfer'] as const;

const priceOf = ({ labor, parts, discount }: Entry) => Math.max(0, labor + parts - discount);
const earned = (entry: Entry) => (entry.state === 'canceled' ? entry.paid : priceOf(entry));
const owed = (entry: Entry) => (entry.state === 'canceled' ? 0 : Math.max(0, priceOf(entry) - entry.paid));
const paid = (entry: Entry) => entry.paid;
const statusOf = (entry: Entry) => {
  if (entry.isOnAccount) return 'Açık Hesap';
  if (priceOf(entry) === 0 || entry.paid === 0) return 'Ödenmedi';
  return owed(entry) === 0 ? 'Ödendi' : 'Kısmi Ödendi';
};
const counts = ({ state }: Entry) => state !== 'canceled';
const sum = (entries: readonly Entry[], of: (entry: Entry) => number) =>
  entries.reduce((kurus, entry) => kurus + of(entry), 0);

const number = (kurus: number, least = kurus % 100 === 0 ? 0 : 2) =>
  new Intl.NumberFormat('tr-TR', { minimumFractionDigits: least, maximumFractionDigits: least }).format(kurus / 100);
const lira = (kurus: number) => (kurus < 0 ? `-₺${number(-kurus)}` : `₺${number(kurus)}`);
const total = (entries: readonly Entry[], of: (entry: Entry) => number) => lira(sum(entries, of));
const growth = (now: number, before: number) =>
  `${now < before ? '−' : '+'}${lira(Math.abs(now - before))} (%${Math.round((Math.abs(now - before) / before) * 100)})`;

/** Plays some weeks of a workshop by what its pages write with, and keeps books of its own. */
async function play(dice: Dice): Promise<Entry[]> {
  const orders = new ApiServiceOrderRepository();
  const book: Entry[] = [];
  const amount = () => dice.between(1, 9_000) * dice.pick([1, 7, 100]);

  const open = async () => {
    const isOfThisMonth = dice.chance(0.7);
    const now = Temporal.Now.zonedDateTimeISO('+03:00');
    const intakeAt = (isOfThisMonth ? now : now.subtract({ months: 1 })).toInstant();
    const [labor, parts] = [amount(), dice.chance(0.7) ? amount() : 0];
    const { id } = await orders.createOrder({
      ...ServiceOrder.fromJson({}),
      vehicleId: String(VEHICLE),
      customerId: String(CUSTOMER),
      intakeAt,
      laborAmount: labor / 100,
      partsAmount: parts / 100,
    });
    book.push({ id, isOfThisMonth, labor, parts, discount: 0, paid: 0, state: 'open' });
  };

  const price = async (entry: Entry, changes: Partial<Pick<Entry, Amount | 'method' | 'isOnAccount'>>) => {
    const order = await orders.findOrder(entry.id);
    assert(order && ServiceOrder.isPriced(order));
    const { method: paymentMethod = order.paymentMethod ?? 'cash', isOnAccount: openAccount, ...amounts } = changes;
    const entered = Object.entries(amounts).map(([name, kurus]) => [`${name}Amount`, kurus / 100]);
    await new PaymentRecorder(orders, [order]).save({ ...Object.fromEntries(entered), paymentMethod, openAccount });
    entry.method ??= 'cash';
    Object.assign(entry, changes);
  };

  const enter = async (entry: Entry, state: Entry['state']) => {
    if (entry.state === state) return;
    await orders.updateOrderStatus(entry.id, state === 'open' ? 'inProgress' : state, entry.state !== 'open');
    entry.state = state;
    if (state === 'canceled') entry.isOnAccount = false;
  };

  const collect = async (entry: Entry) => {
    const collection_status = dice.pick(['promised', 'collected', 'written_off']);
    const due = dice.between(-3, 9);
    const due_date = Temporal.Now.plainDateISO('+03:00').add({ days: due }).toString();
    // Elsewhere, such as on the web: the app does so only once an order is overdue.
    await ops.put(path`/service-orders/${entry.id}/collection`, { collection_status, due_date }, sets);
    entry.due = due;
    if (collection_status === 'collected') entry.paid += owed(entry);
    if (collection_status === 'written_off') entry.discount += owed(entry);
    if (!owed(entry)) entry.isOnAccount = false;
  };

  for (let i = 0; i < MOVES; i++) {
    if (book.length < 20) await open();
    const entry = dice.pick(book);
    const moves = [
      () => price(entry, { paid: entry.paid + owed(entry), method: dice.pick(METHODS) }),
      () => price(entry, { paid: entry.paid + Math.floor(owed(entry) / dice.between(2, 5)) }),
      () => price(entry, { paid: Math.floor(entry.paid / dice.between(1, 3)) }),
      () => price(entry, { discount: dice.chance(0.5) ? amount() : 0 }),
      () => price(entry, { labor: amount() }),
      () => price(entry, { isOnAccount: dice.chance(0.7) }),
      () => enter(entry, dice.pick(['open', 'delivered', 'canceled'])),
      () => collect(entry),
      () => collect(entry),
    ];
    await dice.pick(moves)();
  }
  return book;
}

/** Every one of these lines stands on the page. */
async function reads({ screen }: App, ...lines: string[]) {
  for (const line of lines) await expect.element(screen.getByText(line, { exact: true }).first()).toBeInTheDocument();
}

/** So do these large figures, some of them with their history. */
async function shows({ screen }: App, ...figures: string[]) {
  for (const figure of figures) {
    const label = new RegExp(`^${figure.replace(/[().]/g, '\\$&')}(, |$)`);
    await expect.element(screen.getByLabelText(label).first()).toBeInTheDocument();
  }
}

/** What remains of each order, as far as a long list draws them. */
async function restsOf({ screen }: App, line: RegExp, orders: readonly Entry[]) {
  const rests = screen.getByText(line);
  await expect.element(rests.first()).toBeInTheDocument();
  for (const rest of rests.elements()) {
    expect(orders.filter(owed).map((entry) => lira(owed(entry)))).toContain(rest.textContent.replace(/.* /, ''));
  }
}

/** The same where the list has an order of its own. */
async function drawsFirst(drawn: () => readonly string[], all: readonly string[]) {
  await expect.poll(() => drawn().length).toBeGreaterThan(0);
  await expect.poll(() => drawn().filter((line, i) => line !== all[i])).toEqual([]);
}

/** From the first amount on, in an order that does not depend on the page's. */
const linesOf = (rows: readonly Element[]) => rows.map(({ textContent }) => textContent.replace(/^[^₺]*/, '')).sort();

async function checkDashboard(app: App, book: readonly Entry[]) {
  app.router.go('/dashboard');
  const open = book.filter(({ state }) => state === 'open');
  await reads(app, `Kalan Ödeme Toplamı${total(open, owed)}`);
  await restsOf(app, /^Kalan ₺/, open);
}

async function checkReports(app: App, book: readonly Entry[]) {
  app.router.go('/reports');
  const month = book.filter(({ isOfThisMonth }) => isOfThisMonth);
  const before = book.filter(({ isOfThisMonth }) => !isOfThisMonth);
  await shows(app, `Ödeme Bekleyenler: ${book.filter(owed).length}`, `Aylık Ciro Tahmini: ${total(month, earned)}`);
  const byMethod = Map.groupBy(month.filter(paid), ({ method = 'other' }) => method);
  await reads(
    app,
    `Bu ayın cirosu${total(month, earned)}`,
    `Bekleyen alacak${total(book, owed)}`,
    `Bekleyen${total(month, (entry) => earned(entry) - entry.paid)}`,
    `İş emri sayısı${month.filter(counts).length} (geçen ay ${before.filter(counts).length})`,
    ...[earned, paid].map((of) => growth(sum(month, of), sum(before, of))),
    ...[...byMethod].map(([method, entries]) => `${PaymentMethod[method].label}${total(entries, paid)}`),
  );
  await expect.element(app.screen.getByText(/^Tahsil edilen₺/)).toHaveTextContent(total(month, paid));
  const heading = app.screen.getByText('Bu Ay Araç Bazlı Tahsilat');
  await expect.element(heading).toBeVisible();
  const amounts = () =>
    [...(heading.element().nextElementSibling?.children ?? [])].map(({ textContent }) =>
      textContent.replace(/.*₺/, '₺'),
    );
  const received = month.filter(paid).sort((a, b) => b.paid - a.paid);
  await drawsFirst(
    amounts,
    received.map((entry) => lira(entry.paid)),
  );

  await app.screen.getByRole('button', { name: /^Ödeme Bekleyenler/ }).click();
  await restsOf(app, / • Kalan: ₺/, book);
}

async function checkCollections(app: App, book: readonly Entry[]) {
  app.router.go('/collections');
  const owing = book.filter(owed);
  const dueIn = (least: number, most: number) => owing.filter(({ due = 99 }) => least <= due && due <= most);
  await shows(
    app,
    `Toplam Açık Bakiye: ${total(book, owed)}`,
    `Bugün Vadesi Gelen: ${total(dueIn(0, 0), owed)}`,
    `Bu Hafta: ${total(dueIn(0, 6), owed)}`,
    `Geciken (${dueIn(-9, -1).length}): ${total(dueIn(-9, -1), owed)}`,
  );
  await reads(app, `Açık hesap${owing.filter(({ isOnAccount }) => isOnAccount).length} iş emri`);
}

async function checkCustomer(app: App, book: readonly Entry[]) {
  app.router.go(`/customers/${CUSTOMER}`);
  await shows(app, `Toplam Ciro: ${total(book, earned)}`, `Servis: ${book.filter(counts).length}`);
  await reads(
    app,
    `Toplam işlem${book.filter(counts).length} iş emri`,
    `Toplam tutar${total(book, earned)}`,
    `Ödenen${total(book, paid)}`,
    `Kalan bakiye${total(book, owed)}`,
  );
  await restsOf(app, /^Açık: ₺/, book);
  const visits = () => app.screen.getByRole('list').last().getByRole('listitem').elements();
  await expect.poll(() => linesOf(visits())).toEqual(book.map((entry) => lira(earned(entry))).sort());
}

async function checkVehicle(app: App, book: readonly Entry[]) {
  app.router.go(`/vehicles/${VEHICLE}`);
  await app.screen.getByRole('tab', { name: 'Ödemeler' }).click();
  await reads(app, `Toplam Kalan${total(book, owed)}`);
  const rows = app.screen.getByRole('button', { name: / • Kalan: ₺/ });
  const lineOf = (entry: Entry) =>
    `${lira(earned(entry))}Ödenen: ${lira(entry.paid)} • Kalan: ${lira(owed(entry))}${statusOf(entry)}`;
  const lines = () => linesOf(rows.elements().map(({ parentElement }) => parentElement!));
  await expect.poll(() => lines().length).toBeGreaterThan(0);
  await expect.poll(() => lines().filter((line) => !book.map(lineOf).includes(line))).toEqual([]);
}

async function checkOrder(app: App, entry: Entry) {
  const { screen, router } = app;
  const [price, done, rest] = [priceOf(entry), entry.paid, owed(entry)].map(lira);
  router.go(`/orders/${entry.id}`);
  await reads(app, `Toplam${price}`, `Ödenen${done}`, `Kalan${rest}`, statusOf(entry));
  router.go(`/orders/${entry.id}/payment`);
  await reads(app, `Toplam${price}`, `Ödenen${done}`, `Kalan ${rest}`, statusOf(entry));
  router.go(`/orders/${entry.id}/notify?template=paymentReminder`);
  const message = screen.getByLabelText('Mesaj Önizleme (düzenlenebilir)');
  await expect.element(message).toHaveValue(expect.stringContaining(`ödemeniz ${number(owed(entry), 0)} TL.`));
}

/** The owner of the vehicle reads the same in her garage. */
async function checkOwner(app: App, book: readonly Entry[]) {
  app.router.go('/m/garaj/1/masraf');
  const priced = book.filter(earned);
  const rest = sum(priced, owed);
  const line = `${book.length} iş · Ödenen ${total(priced, paid)}${rest > 0 ? ` · Kalan ${lira(rest)}` : ''}`;
  await reads(app, total(priced, earned));
  await expect.element(app.screen.getByText(line)).toBeInTheDocument();
}

test.each([
  ['the server', 1, () => undefined],
  [
    'the phone, as far as the server has no figures',
    2,
    ({ url }: Request) => (/summary/.test(url) ? new Response('', { status: 500 }) : undefined),
  ],
])('after weeks of work, every page shows the sums of the books, counted by %s', async (_, seed, intercept) => {
  const world = demoWorld();
  Object.assign(world, { serviceOrders: [], paymentLinks: [], bookJobs: [] });
  // From the customers' half of the app, so that nothing has been read before the books are closed.
  const app = await startApp({ as: 'owner', customer: 1, mode: 'customer', world });
  const dice = new Dice(seed);
  const book = await play(dice);
  for (const order of world.serviceOrders) {
    order.tracking_token = `link-${order.id}`;
    world.bookJobs.push({ id: order.id, account_id: 1, garage_id: 1, token: `link-${order.id}` });
  }
  app.network.intercept = intercept;

  await checkOwner(app, book);
  await checkDashboard(app, book);
  await checkReports(app, book);
  await checkCollections(app, book);
  await checkCustomer(app, book);
  await checkVehicle(app, book);
  const canceled = book.find(({ state, paid }) => state === 'canceled' && paid > 0);
  const partly = book.find((entry) => entry.paid > 0 && owed(entry) > 0);
  const settled = book.find((entry) => entry.paid > 0 && counts(entry) && owed(entry) === 0);
  for (const entry of [canceled, partly, settled]) {
    assert(entry);
    await checkOrder(app, entry);
  }
});
