/*
 * Takes closures through adding, listing and removing on the test backend, then feeds the
 * repository a made-up list to see what it drops. The first test depends on its order, as the
 * removal needs the id that adding returned.
 */
import { expect, test } from 'vitest';
import { signIn } from '~/testing/session';
import { dayOf } from '../../../backend/figures';
import { ApiClosuresRepository } from './ApiClosuresRepository';

const closures = new ApiClosuresRepository();

test('a closure tells how many bookings it hits, is made once, and can be taken back', async () => {
  const { world } = await signIn();
  // The day of an existing appointment request, so that the closure hits one booking and
  // appointmentRequests can be checked.
  const startsOn = dayOf(world.appointmentRequests.at(-1)?.slot_at);
  const closure = {
    startsOn,
    endsOn: startsOn.add({ days: 1 }),
    publicReason: 'religiousHoliday',
    reason: ' ',
  } as const;
  const made = await closures.add(closure, { idempotencyKey: 'closure-1' });
  // The camel-case reason is sent under its wire name, and the blank ' ' is left out altogether.
  expect(world.requests.at(-1)!.body).toStrictEqual({
    starts_on: startsOn.toString(),
    ends_on: closure.endsOn.toString(),
    public_reason: 'religious_holiday',
  });
  expect(made).toMatchObject({ startsOn, label: 'Bayram tatili', state: 'upcoming', appointmentRequests: 1 });
  // The same key gives back the first closure instead of making a second.
  expect(await closures.add(closure, { idempotencyKey: 'closure-1' })).toEqual(made);
  expect((await closures.list()).at(-1)).toEqual(made);
  expect(await closures.remove(made!.id)).toContain('yeniden randevu alınır');
  // Who asks again has not heard the first answer.
  expect(await closures.remove(made!.id)).toBe('Kapalı gün silindi.');
});

test('what cannot be read is left out; no words about a removal are none', async () => {
  const { network } = await signIn();
  const days = { starts_on: '2025-04-30', ends_on: '2025-05-02' };
  // The text id '12' is read as 12. The item without an id, the one with an empty start and the
  // bare 'x' are dropped without spoiling the list.
  const items = [{ id: '12', ...days }, days, { id: 1, ...days, starts_on: '' }, 'x'];
  network.intercept = () => Response.json({ data: { items }, message: null });
  expect(await closures.list()).toMatchObject([{ id: 12, label: 'Kapalı', reason: undefined, state: 'upcoming' }]);
  expect(await closures.remove(12)).toBe('Kapalı gün silindi.');
});
