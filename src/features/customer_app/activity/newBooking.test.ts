import { expect, test } from 'vitest';
import { activityRepositoryProvider } from '~/data/providers/activityRepositoryProvider';
import { startSession } from '~/testing/session';
import { customerSessionProvider } from '../session/customerSessionProvider';
import { newBooking } from './newBooking';

test('who chooses another time after a lost reply has one booking, at that time', async () => {
  const { container, network, world } = startSession({ customer: 1 });
  await container.read(customerSessionProvider.controller).refresh();
  const slug = 'aydin-oto-servis';
  const { days } = await container.read(activityRepositoryProvider).slots(slug);
  const free = days.flatMap(({ slots }) => slots.filter(({ available }) => available));
  const wish = (time: number) => ({
    slug,
    slotAt: free.at(time)!.start,
    phone: '05325550155',
    photos: [],
    savePhone: false,
  });
  const booked = () =>
    world.appointmentRequests
      .filter(({ id, slot_state }) => id > before && slot_state === 'requested')
      .map(({ slot_at }) => slot_at);
  const before = Math.max(...world.appointmentRequests.map(({ id }) => id));

  const book = newBooking(container);
  network.deaf = true;
  await expect(book(wish(-1))).rejects.toMatchObject({ code: 'network' });
  network.deaf = false;
  await book(wish(-2));
  expect(booked()).toEqual([wish(-2).slotAt]);
  await book(wish(-2));
  expect(booked()).toEqual([wish(-2).slotAt, wish(-2).slotAt]);
});
