import { expect, test } from 'vitest';
import { activityRepositoryProvider } from '~/data/providers/activityRepositoryProvider';
import type { BookingWish } from '~/domain/repositories/ActivityRepository';
import { startSession } from '~/testing/session';
import { customerSessionProvider } from '../session/customerSessionProvider';
import { newBooking } from './newBooking';

/** A vehicle owner whose first attempt has reached the workshop, without her hearing of it. */
async function bookUnheard(plate?: string) {
  const { container, network, world, backend } = startSession({ customer: 1 });
  await container.read(customerSessionProvider.controller).refresh();
  const slug = 'aydin-oto-servis';
  const { days } = await container.read(activityRepositoryProvider).slots(slug);
  const free = days.flatMap(({ slots }) => slots.filter(({ available }) => available)).slice(-2);
  const [nine, ten] = free.map(({ start }) => start) as [string, string];
  const wish = (slotAt: string, note?: string) => ({
    ...{ slug, slotAt, note },
    ...{ phone: '05325550155', photos: [], savePhone: false },
  });
  const before = Math.max(...world.appointmentRequests.map(({ id }) => id));
  const made = () => world.appointmentRequests.filter(({ id }) => id > before);
  const booked = () => made().flatMap(({ slot_state, slot_at }) => (slot_state === 'requested' ? slot_at : []));

  const book = newBooking(container);
  const unheard = async (wanted: BookingWish) => {
    network.deaf = true;
    await expect(book(wanted)).rejects.toMatchObject({ code: 'network' });
    network.deaf = false;
  };
  await unheard({ ...wish(nine), plate });
  /** Only these get lost. */
  const loseRepliesTo = (addresses: RegExp) => {
    network.intercept = async (request) => {
      if (!addresses.test(request.url)) return undefined;
      await backend.fetch(request);
      throw new TypeError('Failed to fetch');
    };
  };
  return { network, loseRepliesTo, nine, ten, wish, book, unheard, made, booked };
}

test.each([{ note: 'Fren sesi' }, { plate: '34 abc 12' }])(
  'who adds %o after a lost reply keeps the booking, and hears that the workshop has it without',
  async (added) => {
    const { nine, wish, book, made } = await bookUnheard();
    const booked = await book({ ...wish(nine), ...added });
    expect(booked).toMatchObject({ message: expect.stringContaining('eklenmedi') });
    expect(made()).toMatchObject([{ slot_at: nine, slot_state: 'requested' }]);
    await book(wish(nine, 'Yağ da'));
    expect(made()).toHaveLength(2);
  },
);

test('a note of several lines that went with a photograph is the same when it comes back', async () => {
  const { nine, ten, wish, book, unheard } = await bookUnheard();
  await book(wish(nine));
  const photos = [URL.createObjectURL(new Blob(['a'], { type: 'image/jpeg' }))];
  const booking = { ...wish(ten, 'Fren sesi\nBir de klima'), photos };
  await unheard(booking);
  expect(await book(booking)).toMatchObject({ message: 'Randevu talebin iletildi.' });
});

test('who chooses another time after a lost reply has one booking, at that time, whatever else gets lost', async () => {
  const { network, loseRepliesTo, nine, ten, wish, book, unheard, booked } = await bookUnheard();
  await unheard(wish(ten));
  await book(wish(ten));
  expect(booked()).toEqual([ten]);

  await unheard(wish(nine));
  loseRepliesTo(/\/(cancel|appointments)$/);
  await expect(book(wish(ten))).rejects.toMatchObject({ code: 'network' });
  network.intercept = undefined;
  await book(wish(nine));
  expect(booked()).toEqual([ten, nine]);
});

test.each([
  ['34 ABC 12', '34abc12'],
  ['34 ABC 12', '34 ABC 123'],
  ['34 ABC 12', '34 ABD 12'],
  ['34 ACB 12', '34 ABC 12'],
  ['34 ABC 12', undefined],
  [undefined, '34 ABC 12'],
])('whoever books for %s and then, at another time, for %s has one booking', async (plate, next) => {
  const { ten, wish, book, booked } = await bookUnheard(plate);
  await book({ ...wish(ten), plate: next });
  expect(booked()).toEqual([ten]);
});

test.each(['nine', 'ten'] as const)('another vehicle that comes at %s takes no time from the first', async (time) => {
  const { wish, book, booked, ...times } = await bookUnheard('34 ABC 12');
  const next = await book({ ...wish(times[time]), plate: '06 XYZ 99' });
  expect(next).toMatchObject({ message: 'Randevu talebin iletildi.', value: { plateDisplay: '06 XYZ 99' } });
  expect(booked()).toEqual([times.nine, times[time]]);
});

test('a vehicle that was taken in can be booked for its next visit', async () => {
  const { nine, ten, wish, book, made, booked } = await bookUnheard('34 ABC 12');
  made()[0]!.service_order_id = 100;
  await book({ ...wish(ten), plate: '34 ABC 12' });
  expect(booked()).toEqual([nine, ten]);
});

test('while calling off the first booking is refused, it stays the only one', async () => {
  const { network, nine, ten, wish, book, booked } = await bookUnheard();
  const refusal = { message: 'Bu randevu artık iptal edilemez.' };
  network.intercept = ({ url }) => (url.endsWith('/cancel') ? Response.json(refusal, { status: 409 }) : undefined);
  await expect(book(wish(ten))).rejects.toThrow('artık iptal edilemez');
  await expect(book(wish(ten))).rejects.toThrow('artık iptal edilemez');
  expect(booked()).toEqual([nine]);
  await book(wish(nine));
  expect(booked()).toEqual([nine]);
});
