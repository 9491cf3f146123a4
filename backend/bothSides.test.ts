/*
 * Plays whole stories through the real request handler, with a workshop member and a vehicle owner
 * acting in turn on one world. `start` builds a fresh world for each test and hands out one caller
 * per side, so what one side does has to show up in what the other one reads. Most steps build on
 * the ids, tokens and slots that earlier replies returned, so the order of the calls matters. Here
 * and there a test looks into the world itself, for what no reply would tell.
 */
import { expect, test } from 'vitest';
import { createBackend } from './index.ts';
import { acceptDocuments } from './routes/legal.ts';
import { demoWorld } from './world.ts';

const SLUG = 'aydin-oto-servis';

/** The demo, with Kemal of the workshop and Zeynep, who drives a car, at their phones. */
function start() {
  const world = demoWorld();
  const { fetch } = createBackend(world);
  // The `member` guard answers 428 on most workshop routes while a legal text is waiting, so this
  // comes before the first call.
  acceptDocuments(world, 1);
  world.tokens.set('kemal', 1);
  world.customerTokens.set('zeynep', 1);
  // Takes a line such as "GET /reviews", split at its space into method and path.
  const phone = (token: string, base: string) => async (line: string, sent?: object) => {
    const [method = '', path = ''] = line.split(' ');
    const body = sent instanceof FormData ? sent : JSON.stringify(sent);
    // A form must set its own Content-Type, since that carries the boundary between its parts.
    // Without anything sent, `body` and `sent` are both undefined, so a GET gets neither body nor
    // type.
    const headers = { Authorization: `Bearer ${token}`, ...(body !== sent && { 'Content-Type': 'application/json' }) };
    const reply = await fetch(new Request(`https://api.example/api${base}${path}`, { method, headers, body }));
    // The line stands in both arrays only so that a failure names the call that was refused.
    expect([line, reply.status]).toEqual([line, expect.toSatisfy((status) => status < 300)]);
    return reply;
  };
  const side = (token: string, base: string) => {
    const send = phone(token, base);
    // Calling a side gives the `data` of the JSON reply; its `send` gives the whole response, for
    // replies that hold something else or are not read.
    return Object.assign(async (line: string, sent?: object) => (await (await send(line, sent)).json()).data, { send });
  };
  const workshop = side('kemal', '');
  const owner = side('zeynep', '/customer-account');
  /** What each of them was told last. */
  const news = async () => {
    // Relies on both lists having the newest first. Each needs at least one entry, or reading its
    // first one throws.
    const [{ notifications }, told] = [await workshop('GET /notifications'), await owner('GET /notifications')];
    return [notifications[0].event, told[0].title];
  };
  return { world, workshop, owner, news };
}

test('a booking is one for both, from the first tap to the bill in the service book', async () => {
  const { workshop, owner, news } = start();
  // The URL parser resolves the "..", so this leaves /customer-account and arrives at
  // /api/public/businesses.
  const { days } = await owner(`GET /../public/businesses/${SLUG}/slots?days=14`);
  const free = days.flatMap(({ slots }: { slots: { available: boolean }[] }) => slots.filter((slot) => slot.available));
  // Takes the last free slot, which leaves the one before it for moving the booking later on.
  const wish = { business_slug: SLUG, slot_at: free.at(-1).start, client_token: 'a', phone: '05325550155' };
  const { id } = await owner('POST /bookings', { ...wish, customer_account_vehicle_id: 1 });
  // `expect.anything()` stands for the side that this step is not about; it still fails on null or
  // undefined.
  expect(await news()).toEqual(['appointment_request_received', expect.anything()]);
  await workshop(`POST /appointment-requests/${id}/booking/confirm`, {});
  expect(await news()).toEqual([expect.anything(), 'Randevun onaylandı']);
  await owner(`POST /bookings/${id}/reschedule`, { slot_at: free.at(-2).start });
  expect(await news()).toEqual(['booking_changed', expect.anything()]);

  // From here on the order tells where the appointment stands: `stateLabelOf` prefers it to the
  // slot's own state, and `isOpen` is false once an order is linked.
  const order = await workshop('POST /service-orders', { vehicle_id: 5, appointment_request_id: id });
  const states = async () => {
    const [asked, booked] = [await workshop('GET /appointment-requests'), await owner('GET /appointments')];
    return [asked, booked].map((rows) => rows.find((row: { id: number }) => row.id === id));
  };
  // Both sides have to show the moved time, not the one first asked for.
  expect(await states()).toMatchObject([
    { slot_at: free.at(-2).start, slot_state_label: 'Serviste' },
    { slot_at: free.at(-2).start, slot_state_label: 'Serviste', can_cancel: false, can_reschedule: false },
  ]);

  // The tracking token is what ties the workshop's order to the owner's own vehicle, and so brings
  // it into her service book.
  const { tracking_token: token } = await workshop(`POST /service-orders/${order.id}/tracking-link`);
  const { link_id } = await owner('POST /links', { type: 'tracking', token });
  await owner(`PUT /links/${link_id}/vehicle`, { vehicle_id: 1 });
  const entry = async () => (await owner('GET /garage/1/book')).entries[0];
  expect(await entry()).toMatchObject({ link_id, status_label: 'Serviste', payment: null });
  await workshop(`PUT /service-orders/${order.id}`, { labor_amount: 900, parts_amount: 600 });
  await workshop(`PUT /service-orders/${order.id}/payment`, { paid_amount: 500 });
  await workshop(`PUT /service-orders/${order.id}/status`, { status: 'ready' });
  expect(await news()).toEqual([expect.anything(), 'Aracın hazır']);
  await workshop(`PUT /service-orders/${order.id}/delivery`, { delivered_to_name: 'Zeynep Arslan' });
  // 900 for labour and 600 for parts make 1500; 500 of that is paid, so 1000 remains and the bill
  // is not settled.
  const payment = { total_amount: '1500.00', remaining_amount: '1000.00', settled: false };
  expect(await entry()).toMatchObject({ status_label: 'Teslim edildi', payment });
  expect(await states()).toMatchObject([{ slot_state_label: 'Teslim edildi' }, { slot_state_label: 'Teslim edildi' }]);

  await workshop('POST /reviews/invites', { service_order_id: order.id });
  expect(await news()).toEqual([expect.anything(), 'Deneyimini paylaş']);
});

test('a workshop sees what the customer has photographed, and each hears what the other one does', async () => {
  const { world, workshop, owner, news } = start();
  const photograph = (name: string) => {
    const form = new FormData();
    // The content of each file is its name, so that the bytes which come back tell which photo
    // they are.
    form.append('file', new File([name], `${name}.jpg`, { type: 'image/jpeg' }));
    return form;
  };
  const quote = { mode: 'open', trade_key: 'mekanik', city: 'İstanbul', description: 'Yokuşta çekişten düşüyor.' };
  const { id } = await owner('POST /quotes', quote);
  // One after the other, as the check below expects "b" in second place.
  for (const name of ['a', 'b', 'c']) await owner(`POST /quotes/${id}/photos`, photograph(name));
  await owner.send(`POST /quotes/${id}/publish`, { privacy_ack: true });
  // The path in the notification is used as it came, so this also proves that it leads to the
  // request.
  const [{ target }] = (await workshop('GET /notifications')).notifications;
  const { photos } = await workshop(`GET ${target.mobile}`);
  expect(await (await workshop.send(`GET ${target.mobile}/photos/${photos[1].id}`)).text()).toBe('b');

  // A day ahead, because `isOpen` refuses to call off an appointment whose time has passed.
  const slot_at = new Date(Date.now() + 86_400_000).toISOString();
  const offer = { offer_type: 'fixed', quoted_amount: 900, duration_value: 1, duration_unit: 'day', slot_at };
  await workshop(`POST ${target.mobile}/offer`, { ...offer, parts_included: true });
  expect(await news()).toEqual(['quote_request_received', 'Yeni teklif geldi']);
  const { offers } = await owner(`GET /quotes/${id}`);
  // Accepting names the version of the offer that the owner has read.
  const choice = { offer_id: offers[0].id, offer_version: offers[0].version };
  await owner(`POST /quotes/${id}/accept`, choice);
  // Counted in the world, since `news` shows the latest entry only and would not notice a second
  // one.
  expect(world.notifications.filter(({ event }) => event === 'quote_offer_accepted')).toHaveLength(1);

  const { contact } = await workshop(`GET ${target.mobile}`);
  expect(await owner('GET /appointments')).toContainEqual(
    expect.objectContaining({ id: contact.appointment_request_id }),
  );
  // This appointment came out of the accepted offer, not out of a booking by the owner, and is
  // called off like one.
  await owner(`POST /bookings/${contact.appointment_request_id}/cancel`);
  expect(await news()).toEqual(['booking_changed', expect.anything()]);
  expect((await workshop(`GET ${target.mobile}`)).contact.slot_at).toBeNull();
});

test('who deletes an account leaves no wish behind at the workshop, but what was written about it', async () => {
  const { world, workshop, owner } = start();
  const hers = ({ customer_name }: { customer_name?: unknown }) => customer_name === 'Zeynep Arslan';
  const reviews = await workshop('GET /reviews');
  const { data: shown } = await (await owner.send(`GET /../public/businesses/${SLUG}/reviews`)).json();
  const [{ comment }] = await owner('GET /reviews');
  for (const list of [reviews, shown]) expect(list).toContainEqual(expect.objectContaining({ comment }));
  // Counted before the deletion: her open request has to be the one that is gone afterwards.
  const waiting = (await workshop('GET /quote-requests?tab=new')).length;

  await owner.send('POST /me/delete-code');
  // The code goes out by mail, so the test picks it up from the world, where it is kept under the
  // purpose and the address.
  await owner.send('DELETE /me', { password: 'ravelo123', code: world.mailedCodes.get('delete:zeynep@example.com') });
  const asked = (await workshop('GET /appointment-requests')).filter(hers);
  // Her appointment requests stay in the workshop's list, but as called off by the customer.
  expect(asked.map((row: { cancelled_by: string }) => row.cancelled_by)).toEqual(['customer', 'customer']);
  expect(await workshop('GET /quote-requests?tab=new')).toHaveLength(waiting - 1);
  expect(await workshop('GET /reviews')).toHaveLength(reviews.length);
  // Goes through every array of the world, whatever it holds, so a new kind of record with an
  // `account_id` is covered as well. Maps, such as those of the tokens, are passed over.
  const rows = Object.values(world).filter(Array.isArray).flat();
  expect(rows.filter(({ account_id }) => account_id === 1)).toEqual([]);
});
