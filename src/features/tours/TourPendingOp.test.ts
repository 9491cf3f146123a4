/*
 * Checks how a new change is merged into the waiting ones, then how the queue comes back from the
 * phone's preferences. The table calls `enqueueTourOp` directly; the last test goes through
 * `TourLocalStore` and also plants damaged text under its keys.
 */
import { expect, test } from 'vitest';
import { startSession } from '~/testing/session';
import { TourLocalStore } from './TourLocalStore';
import { enqueueTourOp, MOST_PENDING, type TourPendingOp } from './TourPendingOp';

const put = (tourKey: string): TourPendingOp => ({ op: 'put', record: { tourKey, status: 'completed', step: 1 } });
const reset: TourPendingOp = { op: 'reset' };
/**
 * `home` and `again` are equal but not the same object, and `sending` is compared by identity.
 */
const [home, again, reports] = [put('home'), put('home'), put('reports')];
/**
 * Exactly full, each for another tour, so one more change must push one out.
 */
const many = Array.from({ length: MOST_PENDING }, (_, i) => put(`tour ${i}`));

// Each row gives the title, the queue, the added change, the one being sent, and the queue
// expected.
test.each<[string, TourPendingOp[], TourPendingOp, TourPendingOp | undefined, TourPendingOp[]]>([
  ['takes the place of the same tour', [home, reports], again, undefined, [reports, again]],
  ['does not touch what is being sent', [home], again, home, [home, again]],
  ['that forgets all leaves only what is being sent', [home, reports], reset, home, [home, reset]],
  ['does not undo that all were forgotten', [reset, reports], home, undefined, [reset, reports, home]],
  ['pushes out the oldest', many, home, undefined, [...many.slice(1), home]],
  ['pushes out the oldest but the one being sent', many, home, many[0], [many[0]!, ...many.slice(2), home]],
])('a change %s', (_, queue, added, sending, expected) => {
  const result = enqueueTourOp(queue, added, sending);
  expect(result.queue).toEqual(expected);
  expect(result.dropped).toBe(queue.length >= MOST_PENDING ? 1 : 0);
});

test('the phone keeps the latest changes, and survives what it cannot read', async () => {
  const { phone } = startSession();
  await TourLocalStore.writeQueue('7', [reset, ...many, home]);
  // 22 were written and 20 come back: the reset and the first tour are gone.
  expect(await TourLocalStore.readQueue('7')).toEqual([...many.slice(1), home]);
  phone.preferences.entries.set('onboarding_tours_queue.v1.7', '[{"op":"put"},{"op":"reset"},5]');
  expect(await TourLocalStore.readQueue('7')).toEqual([reset]);
  phone.preferences.entries.set('onboarding_tours.v1.7', '{');
  expect(await TourLocalStore.readSnapshot('7')).toBeUndefined();
});
