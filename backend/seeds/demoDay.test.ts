import { expect, onTestFinished, test, vi } from 'vitest';
import { dayOf, isClosed, now, today } from '../figures.ts';
import { demoWorld } from '../world.ts';

const wall = (time: unknown) => Temporal.Instant.from(String(time)).toZonedDateTimeISO('+03:00');

const isAtWork = (time: string) => wall(time).hour >= 8 && wall(time).hour <= 18 && wall(time).dayOfWeek < 7;

/** One after the other, as they are named. */
const expectOrder = (...times: (string | null | undefined)[]) => expect(times).toEqual(times.toSorted());

// The last one is a Sunday, and the first of a month.
test.each(['2026-10-14T00:30', '2026-10-14T08:00', '2026-10-14T13:00', '2026-10-14T22:30', '2026-11-01T13:00'])(
  'the demo makes sense at %s',
  (moment) => {
    vi.useFakeTimers({ now: Date.parse(`${moment}+03:00`), toFake: ['Date'] });
    onTestFinished(() => void vi.useRealTimers());
    const { appointmentRequests, quoteRequests, serviceOrders, notifications, shifts, ...world } = demoWorld();

    // Whoever waits for an answer can still get one.
    const waiting = appointmentRequests.filter(({ slot_state }) => slot_state === 'requested');
    expect(waiting).toHaveLength(2);
    for (const { confirm_deadline_at, slot_at } of waiting) expectOrder(now(), confirm_deadline_at, slot_at);
    const offered = quoteRequests.filter(({ offer }) => offer?.status === 'submitted');
    for (const { offers_close_at, offer } of offered) expectOrder(now(), offers_close_at ?? now(), offer?.slot_at);

    // Where an offer was accepted, it names the time of the booking; one of these customers has not come, one has.
    const won = quoteRequests.filter(({ offer }) => offer?.status === 'accepted');
    for (const { offers_close_at, offer } of won) expectOrder(offers_close_at, offer?.slot_at);
    const bookingOf = (name: string) => {
      const { offer, appointment_id } = won.find(({ customer }) => customer.name === name)!;
      const booking = appointmentRequests.find(({ id }) => id === appointment_id);
      expect(booking).toMatchObject({ customer_name: name, slot_at: offer?.slot_at });
      return booking!;
    };
    for (const { customer } of won) bookingOf(customer.name);
    expectOrder(bookingOf('Hakan Çetin').slot_at, now());
    const kept = bookingOf('Ahmet Yılmaz');
    const made = serviceOrders.find(({ id }) => id === kept.service_order_id);
    expect(dayOf(made?.intake_at).toString()).toBe(dayOf(kept.slot_at).toString());

    // Whoever has answered is not waited for any more.
    const { reference_id } = notifications.find(({ event }) => event === 'customer_approval_received')!;
    const answered = world.approvals.filter(({ service_order_id }) => service_order_id === reference_id);
    expect(answered).toMatchObject([{ status: 'approved' }]);
    expect(serviceOrders.find(({ id }) => id === reference_id)?.status).toBe('in_progress');

    // What a vehicle owner was told of her car happened at the workshop, in this order.
    const toldOf = (words: string) => world.customerNotifications.find(({ title }) => String(title).includes(words));
    const repaired = serviceOrders.findLast(({ owner_name }) => owner_name === 'Zeynep Arslan');
    const review = world.reviews.find(({ account_id, status }) => account_id === 1 && status === 'published');
    const steps = [toldOf('Aracın hazır'), review, toldOf('Yorumuna cevap')].map((row) => String(row?.created_at));
    expectOrder(repaired?.stages.find(({ status }) => status === 'ready')?.at, ...steps);

    // The live page shows no more than the hour at which somebody came.
    for (const { started_at } of shifts) expectOrder(started_at, now());
    expect(shifts.filter(({ started_at }) => !dayOf(started_at).equals(today()))).toEqual([]);

    // All else was done by day, and told at its hour.
    const { supplierOrders, supportRequests, customerNotifications, customerMessages, keyMoves } = world;
    const stages = serviceOrders.map((order) => order.stages);
    const records = [notifications, stages, supplierOrders, supportRequests, customerNotifications, customerMessages];
    const times = JSON.stringify([records, keyMoves]).match(/\d{4}-\d\d-\d\dT[\d:.]+Z/g) ?? [];
    expect(times.filter((time) => time > now() || !isAtWork(time))).toEqual([]);
    const hourOf = (event: string) => wall(notifications.find((row) => row.event === event)?.created_at).hour;
    expect([hourOf('deliveries_due_today'), hourOf('daily_summary')]).toEqual([8, 18]);

    // What is to be delivered today still can be.
    const due = serviceOrders.filter((order) => !isClosed(order)).map((order) => String(order.estimated_delivery_at));
    expect(due.filter((time) => time < now() && dayOf(time).equals(today()))).toEqual([]);
  },
);
