/*
 * Sends requests through the backend's `fetch`, as a client would, and checks the replies together
 * with the rows that they leave behind. `start` gives a test a demo world of its own, staff
 * tokens, and `ask`, which turns a line such as "GET /customers" into a request and its JSON reply
 * into a plain object. The backend works on that same world, so a test can arrange a situation by
 * changing rows directly and read the outcome there. Rows taken from the world are live: values
 * needed for a later comparison have to be copied out before the request.
 */
import { expect, test } from 'vitest';
import { today } from './figures.ts';
import { createBackend } from './index.ts';
import { reviewApplication } from './reviewApplication.ts';
import { acceptDocuments } from './routes/legal.ts';
import { demoWorld } from './world.ts';

/**
 * User ids of the demo world by role. The role names serve as bearer tokens as well.
 */
const STAFF = { owner: 1, manager: 2, employee: 3, accounting: 4 };

/** The demo workshop, and a way to ask its backend for something. */
function start() {
  const world = demoWorld();
  const { fetch } = createBackend(world);
  // The tokens go straight into the world, so a test can act as a staff member without a log-in
  // request first.
  for (const [name, id] of Object.entries(STAFF)) {
    acceptDocuments(world, id);
    world.tokens.set(name, id);
  }
  // The reply's status stands beside the fields of its body, as in `{ status: 200, data: … }`. The
  // body has to be JSON, so a stream is read through `fetch` instead.
  const ask = async (
    line: string,
    sent?: unknown,
    { as = 'owner', key = '', id = '' }: { as?: keyof typeof STAFF | ''; key?: string; id?: string } = {},
  ) => {
    // The line is cut at its spaces, so a path must not contain one: what follows a second space
    // would be dropped.
    const [method = '', path = ''] = line.split(' ');
    // With `as: ''` the spread adds nothing and the request goes out without an Authorization
    // header. The key and the id are sent even when they are empty.
    const headers = {
      ...(as && { Authorization: `Bearer ${as}` }),
      'Content-Type': 'application/json',
      'Idempotency-Key': key,
      'X-Request-Id': id,
    };
    // A string is sent as it stands, which lets a test send broken JSON. An absent value stays
    // undefined, so a GET has no body; `Request` would throw if it had one.
    const body = typeof sent === 'string' ? sent : JSON.stringify(sent);
    const reply = await fetch(new Request(`https://api.example/api${path}`, { method, headers, body }));
    return { status: reply.status, ...(await reply.json()) };
  };
  // This is the row itself and no copy, so what a request does to it shows in later expectations.
  const first = (status: string) => world.serviceOrders.find((order) => order.status === status)!;
  return { world, fetch, ask, first };
}

const vehicle = { plate: '34 RVL 001', vehicle_kind: 'car' };
/**
 * The upper limit in the expected sentence moves with the calendar: during 2030 it reads 2031.
 */
const NEXT_YEAR = today().year + 1;

// Each row has a request, what it sends, and a piece of the sentence expected for each refused
// field. Broken JSON is refused like an empty form, by its required fields. The date 2027-02-30
// has the right shape but is not in the calendar, and must be refused as well.
test.each<[string, unknown, Record<string, string>]>([
  ['POST /vehicles', { ...vehicle, year: 'abc' }, { year: `Yıl alanı 1900 ile ${NEXT_YEAR} arasında bir tam sayı` }],
  ['POST /vehicles', '{"plate":', { plate: 'Plaka alanı zorunludur', vehicle_kind: 'Araç türü alanı zorunludur' }],
  [
    'PUT /vehicles/1',
    { plate: ' ', mileage: -1 },
    { plate: 'Plaka alanı zorunludur', mileage: 'Kilometre alanı sıfır' },
  ],
  ['PUT /customers/1', { email: 'abc', phone: '0532' }, { email: 'E-posta alanı', phone: 'Telefon alanı' }],
  ['PUT /customers/1', { full_name: 'A'.repeat(256) }, { full_name: 'Ad soyad alanı en fazla 255 karakterlik' }],
  ['POST /service-orders', { vehicle_id: 1, status: 'foo' }, { status: 'Durum alanı seçeneklerden biri' }],
  ['PUT /service-orders/100', { intake_at: null }, { intake_at: 'Giriş tarihi alanı zorunludur' }],
  ['PUT /service-orders/100/payment', { paid_amount: 999_999_999 }, { paid_amount: 'Ödenen tutar alanı' }],
  ['POST /vehicles/1/reminders', { type: 'oil', due_date: 'abc' }, { due_date: 'Tarih alanı geçerli bir tarih' }],
  ['POST /vehicles/1/reminders', { type: 'oil', due_date: '2027-02-30' }, { due_date: 'Tarih alanı geçerli' }],
  [
    'POST /service-orders/100/approvals',
    { description: 'Balata', amount: 900, items: [{ name: 'Balata', amount: 900 }, { name: 'Disk' }] },
    { items: 'Kalemler alanı eksiksiz satırlardan' },
  ],
  ['GET /reminders/due?days=soon', undefined, { days: 'days alanı' }],
])('%s with %j is refused by field, and changes nothing', async (line, sent, errors) => {
  const { world, ask } = start();
  // The records are compared as text, because the arrays may be changed in place and would then
  // still equal themselves.
  const records = () => JSON.stringify([world.vehicles, world.customers, world.serviceOrders, world.reminders]);
  const before = records();
  const refusal = await ask(line, sent);
  // One sentence is expected for each field, and no further fields: `toEqual` fails on a field
  // that the row does not name.
  const sentences = Object.entries(errors).map(([field, words]) => [field, [expect.stringContaining(words)]]);
  expect(refusal).toEqual({
    status: 422,
    message: 'The given data was invalid.',
    errors: Object.fromEntries(sentences),
  });
  expect(records()).toBe(before);
});

test('what hangs on a vehicle goes with it', async () => {
  const { world, ask } = start();
  // The ids are collected before the deletion, since afterwards no order is left that would link
  // them to the vehicle.
  const orders = world.serviceOrders.filter(({ vehicle_id }) => vehicle_id === 1).map(({ id }) => id);
  await ask('DELETE /vehicles/1');
  // Looks through whatever arrays the world has instead of naming them, so a table added later is
  // covered too. Maps, such as the tokens, are passed over.
  const left = Object.values(world).flatMap((rows) => (Array.isArray(rows) ? (rows as Record<string, unknown>[]) : []));
  // Without an order on this vehicle the next expectation would say nothing about orders.
  expect(orders.length).toBeGreaterThan(0);
  expect(left.filter((row) => row.vehicle_id === 1 || orders.includes(Number(row.service_order_id)))).toEqual([]);
  // The card outlives its vehicle, but it is revoked and points to none.
  expect(world.cards[0]).toMatchObject({ status: 'revoked', vehicle_id: null });
  // JSON leaves out undefined fields, so the word can only come from a sentence that was built
  // with a missing value.
  const { data } = await ask('GET /reminders/due?days=365');
  expect(JSON.stringify(data)).not.toContain('undefined');
});

test('a vehicle without a model is called, and found, by its brand alone', async () => {
  const { world, ask } = start();
  // All vehicles get the same brand, so it does not matter which of them is first on the board.
  for (const row of world.vehicles) Object.assign(row, { brand: 'Ren', model: null });
  const { data: board } = await ask('GET /workshop-board?mode=lobby');
  expect(board.rows[0]).toMatchObject({ vehicle: 'Ren' });
  // A missing model that was pasted into the searched text would read "Ren null" and be found
  // here.
  expect((await ask('GET /search?q=null')).data.vehicles).toEqual([]);
});

test('attempts with one key write once, also at the same time; a refusal leaves the key to the next', async () => {
  const { world, ask } = start();
  const options = { key: 'intake-1' };
  // This refusal comes first and uses the same key. If it were kept under that key, the three good
  // attempts would get it back and no vehicle would be added.
  const refused = await ask('POST /vehicles', { ...vehicle, year: 1 }, options);
  const before = world.vehicles.length;
  // The three are sent before the first is answered, so looking only for a finished write under
  // the key would not be enough.
  const replies = await Promise.all([1, 2, 3].map(() => ask('POST /vehicles', vehicle, options)));
  expect([refused.status, world.vehicles.length]).toEqual([422, before + 1]);
  // One distinct id among three replies: the attempts that did not write are given the vehicle of
  // the one that did.
  expect(new Set(replies.map(({ data }) => data.id)).size).toBe(1);
});

test('a request that arrives twice is answered once, and nobody else hears that answer', async () => {
  const { ask } = start();
  const add = (as: keyof typeof STAFF) => ask('POST /vehicles', vehicle, { as, id: 'm-1' });
  // The three share a request id, but the manager has another token. His 422 shows that his
  // request was handled by itself and that he was not given the owner's reply.
  const [first, second, another] = await Promise.all([add('owner'), add('owner'), add('manager')]);
  expect([second, another.status]).toEqual([first, 422]);

  // A log-in has no token to tell the senders apart, so here the password is the sole difference
  // between the requests.
  const logIn = (password: string) =>
    ask('POST /auth/login', { email: 'kemal@aydinoto.example', password }, { as: '', id: 'm-2' });
  // The third attempt uses the request id as its password. It has to be refused, though a session
  // was opened under the same id.
  const [session, sameSession, guess] = await Promise.all(['ravelo123', 'ravelo123', 'm-2'].map(logIn));
  expect([sameSession, guess.status]).toEqual([session, 422]);
});

test('an order has its delivery time for as long as it is delivered', async () => {
  const { ask, first } = start();
  const order = first('in_progress');
  const enter = (status: string, more = {}) => ask(`PUT /service-orders/${order.id}/status`, { status, ...more });
  await enter('delivered');
  // The delivery time is that of the latest stage, not a second reading of the clock.
  expect(order.actual_delivery_at).toBe(order.stages.at(-1)!.at);
  // Leaving "delivered" takes an explicit `reopen`. Without it the reply is 409 and the order
  // stays as it was.
  expect((await enter('in_progress')).status).toBe(409);
  expect(order.status).toBe('delivered');
  await enter('in_progress', { reopen: true });
  // Reopening clears the delivery time together with the status.
  expect([order.status, order.actual_delivery_at]).toEqual(['in_progress', null]);
});

test('whoever is shown no amounts writes none, and sees neither costs nor profit', async () => {
  const { world, ask, first } = start();
  const order = first('waiting_parts');
  // Copied out now, because `order` is the live row and would otherwise be compared with itself.
  const { labor_amount, parts_amount, paid_amount } = order;
  const as = 'employee';
  const seen = await ask(`GET /service-orders/${order.id}`, undefined, { as });
  expect(seen.data).not.toHaveProperty('labor_amount');
  // The zeros travel along with a note. The note has to be stored while the amounts keep their
  // values.
  const notes = { internal_notes: 'Parça yarın', labor_amount: 0, parts_amount: 0, discount_amount: 0 };
  await ask(`PUT /service-orders/${order.id}`, notes, { as });
  expect(order).toMatchObject({ internal_notes: 'Parça yarın', labor_amount, parts_amount, paid_amount });

  const cashier = world.memberships.find(({ user_id }) => user_id === STAFF.accounting)!;
  // This replaces his earlier rights: he may edit payments and prices, but is without
  // "amounts.view". Writing a payment still has to end in 403, with the paid amount unchanged.
  cashier.permissions = ['payments.edit', 'prices.edit'];
  const paid = await ask(`PUT /service-orders/${order.id}/payment`, { paid_amount: 0 }, { as: 'accounting' });
  expect([paid.status, order.paid_amount]).toEqual([403, paid_amount]);
  expect((await ask(`GET /service-orders/${order.id}/profitability`, undefined, { as })).status).toBe(403);
});

/**
 * Finds a phone field whose value begins with a digit or a space, or a chat link with a number in
 * it. A null or an empty string does not match.
 */
const A_PHONE = /"(phone|\w+_phone)":"[\d ]|wa\.me\/\d/;
/**
 * Finds a number under a field name with one of these words in it: `"labor_amount":900` matches,
 * and so does a zero, but `"labor_amount":null` does not.
 */
const A_SUM = /"\w*(amount|price|total|revenue|collected)\w*":\d/;

// Each row names a right, a pattern for what it protects, and endpoints whose replies contain that
// for somebody who has the right. An endpoint that begins to tell phones or amounts belongs in
// these lists.
test.each<[right: string, secret: RegExp, paths: string[]]>([
  [
    'customers.phone',
    A_PHONE,
    [
      '/customers',
      '/customers/by-phone?phone=05325550101',
      '/search?q=ahmet',
      '/service-orders',
      '/appointment-requests',
      '/quote-requests/4044',
      '/customer-notifications',
      '/vehicles/1/card',
    ],
  ],
  [
    'amounts.view',
    A_SUM,
    [
      '/service-orders',
      '/service-orders/105/approvals',
      '/service-orders/100/parts',
      '/service-orders/155/work-items',
      '/appointment-requests',
      '/quote-requests/4044',
      '/work-catalog',
      '/work-catalog/price-list',
      '/notifications',
      '/reports/mobile-summary',
      '/reports/weekly-trend',
    ],
  ],
])('without the right "%s" no reply tells %s', async (right, secret, paths) => {
  const { world, ask } = start();
  const tellers = async () => {
    const replies = await Promise.all(paths.map((path) => ask(`GET ${path}`, undefined, { as: 'manager' })));
    // Returns paths instead of a count, so a failure names the endpoints concerned. Neither
    // pattern has the g flag, which would make `test` carry a position over from one reply to the
    // next.
    return paths.filter((_, i) => secret.test(JSON.stringify(replies[i])));
  };
  // With the right in place each path must show the secret. Otherwise an error or an empty list
  // would pass the second check without proving anything.
  expect(await tellers()).toEqual(paths);
  const place = world.memberships.find(({ user_id }) => user_id === STAFF.manager)!;
  // Takes away this one right and leaves the others, so a path that falls silent does so because
  // of it.
  place.permissions = (place.permissions as string[]).filter((key) => key !== right);
  expect(await tellers()).toEqual([]);
});

test('more work on a paid order leaves something to be paid', async () => {
  const { ask, first } = start();
  const order = first('in_progress');
  const path = `/service-orders/${order.id}`;
  // Labor and parts without the discount are at least the whole price, so this payment leaves
  // nothing owed.
  await ask(`PUT ${path}/payment`, { paid_amount: order.labor_amount + order.parts_amount });
  expect(order.payment_status).toBe('paid');
  await ask(`POST ${path}/work-items`, { name: 'Yol testi', quantity: 1, unit_price: 500 });
  // The new item reaches the order's amounts through this call. The payment status then has to be
  // worked out again instead of staying "paid".
  await ask(`POST ${path}/apply-work-total`);
  expect(order.payment_status).toBe('partially_paid');
});

test("an order's price follows its parts until somebody types another one", async () => {
  const { ask, first, world } = start();
  const order = first('received');
  // Parts and amount are both emptied, so the sums below come from the parts of this test alone.
  world.orderParts = [];
  order.parts_amount = 0;
  const path = `/service-orders/${order.id}`;
  const add = async (price: object) => (await ask(`POST ${path}/parts`, { name: 'Balata', ...price })).data.id;
  // 2 × 900.50 for the brakes, nothing for the part without a price, and 99.90 for a single piece
  // make 1,900.90.
  const [brakes, , returned] = [
    await add({ sale_price: 900.5, quantity: 2 }),
    await add({}),
    await add({ sale_price: 99.9 }),
  ];
  expect(order.parts_amount).toBe(1_900.9);
  await ask(`PUT /parts/${brakes}/status`, { status: 'installed' });
  await ask(`PUT /parts/${returned}/status`, { status: 'returned' });
  // The returned part no longer counts: 1,900.90 − 99.90 = 1,801. The installed one still does.
  expect(order.parts_amount).toBe(1_801);
  // An amount typed by hand ends the following: the part for 3,000 that is added next leaves 1,500
  // as it is.
  await ask(`PUT ${path}/payment`, { parts_amount: 1_500 });
  await add({ sale_price: 3_000 });
  expect(order.parts_amount).toBe(1_500);
});

// An order without a price owes nothing, yet no payment was taken for it. The second row is paid
// in full.
test.each([
  [{ labor_amount: 0, parts_amount: 0, paid_amount: 0 }, false],
  [{ labor_amount: 900, parts_amount: 0, paid_amount: 900 }, true],
])('of an order with %o, the payment counts as taken: %s', async (amounts, isTaken) => {
  const { ask, first } = start();
  const order = Object.assign(first('ready'), amounts);
  const { data } = await ask(`GET /service-orders/${order.id}/delivery-readiness`);
  // `blocking` is false in both cases: a missing payment is shown, but is not among the steps that
  // hold up a delivery.
  expect(data.checks).toContainEqual({ label: 'Ödeme alındı', ok: isTaken, blocking: false });
});

test('work that a template plans is to be paid', async () => {
  const { ask, world } = start();
  const template_id = world.orderTemplates[0]!.id;
  const { data: order } = await ask('POST /service-orders', { vehicle_id: 1, template_id });
  const { data: items } = await ask(`GET /service-orders/${order.id}/work-items`);
  // A planned item may have no price yet, and then counts as zero.
  const planned = items.map((item: { total: number | null }) => item.total ?? 0);
  expect(order.labor_amount).toBe(planned.reduce((total: number, amount: number) => total + amount, 0));
  // Rules out that the sums agree merely because both are zero.
  expect(order.labor_amount).toBeGreaterThan(0);
});

test('an order that is opened from a booking wins its request', async () => {
  const { ask, world } = start();
  const { id } = world.appointmentRequests.find(({ slot_state }) => slot_state === 'confirmed')!;
  const { data: order } = await ask('POST /service-orders', { vehicle_id: 1, appointment_request_id: id });
  const { data: requests } = await ask('GET /appointment-requests');
  // The link is checked from the side of the request, which must name the new order.
  expect(requests).toContainEqual(expect.objectContaining({ id, status: 'won', service_order_id: order.id }));
});

test('where the checks count, an order is ready only after them', async () => {
  const { world, ask, first } = start();
  // The checks hold an order back by a setting of the workshop, which is switched on here.
  world.businesses[0]!.strict_delivery = true;
  const { id } = first('in_progress');
  const refusal = await ask(`PUT /service-orders/${id}/status`, { status: 'ready' });
  expect(refusal).toMatchObject({ status: 422, message: 'Zorunlu teslim adımları bitmeden araç "Hazır" yapılamaz.' });
});

test('a request that nobody answers in time expires, and can no longer be answered', async () => {
  const { world, ask } = start();
  const approval = world.approvals.find(({ status }) => status === 'pending')!;
  // The status is left at "pending" on purpose: the time that has passed must be enough to close
  // the request.
  Object.assign(approval, { expires_at: '2025-03-05T10:00:00Z' });
  expect((await ask(`POST /approvals/${approval.id}/phone-approve`, {})).status).toBe(422);
  const { data } = await ask(`GET /service-orders/${approval.service_order_id}/approvals`);
  expect(data[0]).toMatchObject({ status: 'expired', link_shareable: false });
});

test("each member reads the workshop's news for himself, and none that leads to a closed page", async () => {
  const { ask } = start();
  const news = async (as: keyof typeof STAFF) => (await ask('GET /notifications', undefined, { as })).data;
  // The count before anything is read serves as the manager's expected count further down.
  const { unread_count: all } = await news('owner');
  await ask('PUT /notifications/read-all');
  const unread = [(await news('owner')).unread_count, (await news('manager')).unread_count];
  // The owner has read everything and the manager still has as many unread as before, so the mark
  // belongs to the member and not to the message.
  expect([all > 0, ...unread]).toEqual([true, 0, all]);
  const { notifications } = await news('employee');
  // Takes the first part of the path: "/orders/100" splits into an empty string, "orders" and
  // "100".
  const pages = notifications.map(({ target }: { target: { mobile: string } }) => target.mobile.split(/[/?]/)[1]);
  expect([...new Set(pages)].toSorted()).toEqual(['dashboard', 'orders', 'support']);
});

test('anybody can note when a customer will pay; that he has paid says who takes money', async () => {
  const { ask, first } = start();
  const order = first('in_progress');
  const note = (collection_status: string) =>
    ask(
      `PUT /service-orders/${order.id}/collection`,
      { collection_status, promised_payment_date: '2030-01-02' },
      { as: 'employee' },
    );
  const { paid_amount } = order;
  expect((await note('promised')).status).toBe(200);
  expect((await note('collected')).status).toBe(403);
  // Still "promised" after the refused attempt, and the paid amount has not moved.
  expect(order).toMatchObject({ collection_status: 'promised', promised_payment_date: '2030-01-02', paid_amount });
});

test('a question about a price is no booking, though a time was offered with the answer', async () => {
  const { ask, world } = start();
  const { id } = world.appointmentRequests.find(({ request_type }) => request_type === 'quote')!;
  // The time offered is the present moment, so the agenda for today would list this request if a
  // time were all it took.
  await ask(`PUT /appointment-requests/${id}`, { quoted_amount: 900, slot_at: new Date().toISOString() });
  const { data } = await ask(`GET /bookings/agenda?from=${today()}&days=1`);
  expect(data.days[0].items).not.toContainEqual(expect.objectContaining({ id }));
});

test('a customer is found by the first digits of the phone number, and by its last', async () => {
  const { ask, world } = start();
  const [{ id, phone } = { id: 0, phone: '' }] = world.customers;
  // Four characters from either end, so matching the beginning alone would fail on the second
  // round.
  for (const part of [`${phone}`.slice(0, 4), `${phone}`.slice(-4)]) {
    expect((await ask(`GET /search?q=${part}`)).data.customers).toContainEqual(expect.objectContaining({ id }));
  }
});

test('a push message reaches the browser that listens for it', async () => {
  const { ask, fetch, world } = start();
  world.staffPhones.set('browser-1', STAFF.owner);
  // The stream is opened before the message is sent, so that somebody is listening by then.
  const { body } = await fetch(new Request('https://api.example/api/push/messages?token=browser-1'));
  const reader = body!.getReader();
  await ask('POST /push', { to: 'kemal@aydinoto.example', title: 'Yeni randevu talebi' });
  expect(new TextDecoder().decode((await reader.read()).value)).toContain('Yeni randevu talebi');
  // The stream does not end by itself, so the test has to let go of it.
  await reader.cancel();
});

test("a workshop's page promises a place today only where its calendar has one", async () => {
  const { world, ask } = start();
  const own = '/public/businesses/aydin-oto-servis';
  const promised = async () => (await ask(`GET ${own}`)).data.availability;
  const hours = [['00:00', '23:59'] as const];
  const weekly_hours = Object.fromEntries([0, 1, 2, 3, 4, 5, 6].map((weekday) => [weekday, hours]));
  // Open around the clock on all seven weekdays, in short slots and without lead time, so the hour
  // at which the test runs matters as little as possible.
  Object.assign(world.bookingSettings.get(1)!, { weekly_hours, slot_minutes: 15, min_lead_minutes: 0 });
  const [today] = (await ask(`GET ${own}/slots?days=1`)).data.days;
  // Shortly before midnight there may be no slot left even so. The expected promise is therefore
  // taken from the slots themselves.
  const isFree = today.slots.some(({ available }: { available: boolean }) => available);
  expect(await promised()).toBe(isFree ? 'Bugün yer var' : null);
  // Closing the day must withdraw the promise, whatever the slots said before.
  world.bookingClosures = [{ id: 9, business_id: 1, starts_on: today.date, ends_on: today.date, reason: null }];
  expect(await promised()).toBeNull();
});

test('why a workshop is closed, its customers read in the words that are meant for them', async () => {
  const { world, ask } = start();
  const [, holiday] = world.closures;
  // The one closure left has a reason that is not meant for customers.
  world.closures = [{ ...holiday!, reason: 'Borçlar yüzünden' }];
  const { closure } = (await ask('GET /public/businesses/aydin-oto-servis')).data;
  // `toStrictEqual` fails on an extra field even if it is undefined, so the reason cannot slip
  // into the reply.
  expect(closure).toStrictEqual({ starts_on: holiday!.starts_on, ends_on: holiday!.ends_on, label: 'Tatil' });
});

test('a workshop that is new here has a part in the shared history, and nobody has written its page yet', async () => {
  const { world, ask } = start();
  const { business } = reviewApplication(world, 3, 'approve')!;
  const { owns } = world.customerAccounts.find(({ id }) => id === 3)!;
  acceptDocuments(world, owns!);
  // `ask` takes only the names in `STAFF`, so the manager's token is handed to the new workshop's
  // user for the rest of this test.
  world.tokens.set('manager', owns!);
  const as = 'manager';
  expect((await ask('GET /shared-history/settings', undefined, { as })).status).toBe(200);
  const WORDS = ['about', 'service_prices'];
  for (const path of ['/marketplace/profile', `/public/businesses/${business!.slug}`]) {
    const page = (await ask(`GET ${path}`, undefined, { as })).data;
    // Keeps the names of fields that have something in them. An empty array would count as filled,
    // so an unwritten field must be null, empty text or absent.
    expect(WORDS.filter((field) => page[field])).toEqual([]);
  }
  await ask('PUT /marketplace/profile', { about: 'Akü ve marş.' }, { as });
  // The demo workshop's own page must not take on the text that the new one wrote.
  expect((await ask('GET /marketplace/profile')).data.about).not.toBe('Akü ve marş.');
});
