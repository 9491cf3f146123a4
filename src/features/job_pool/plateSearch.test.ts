/*
 * Checks how long a search for plates is waited for and when its result is used again. The finder
 * is replaced by a spy and the clock by a fake one, so 43 seconds pass at once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TimeoutError } from '~/core/utils/errors';
import { MlkitPlateRegionFinder } from '~/data/services/MlkitPlateRegionFinder';
import { plateSearch } from './plateSearch';

const finder = vi.spyOn(MlkitPlateRegionFinder, 'find');
beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  finder.mockReset();
});

const PLATE = { left: 0.1, top: 0.2, right: 0.3, bottom: 0.4 };

test('a slow phone is not waited for endlessly, and what it finds in the end still counts', async () => {
  finder.mockImplementation(
    () => new Promise((resolve) => setTimeout(resolve, 43_000, [[PLATE.left, PLATE.top, PLATE.right, PLATE.bottom]])),
  );
  const ask = plateSearch(new Blob());
  // The expectation is attached before the clock moves, so that the rejection is already handled
  // when it comes.
  const first = expect(ask()).rejects.toBeInstanceOf(TimeoutError);
  await vi.advanceTimersByTimeAsync(30_000);
  await first;
  // The clock stands still here, so the limit runs from the start of the search and not anew for
  // each one who asks.
  await expect(ask()).rejects.toBeInstanceOf(TimeoutError);
  await vi.advanceTimersByTimeAsync(13_000);
  // After 30 and 13 seconds the one search is done, and its four edges come back as a rectangle.
  expect([await ask(), finder.mock.calls.length]).toEqual([[PLATE], 1]);
});

test('after a failure the next one who asks gets another try', async () => {
  // Only the first call fails, so the empty list below shows that a failed search is not kept.
  finder.mockRejectedValueOnce(new Error('no reader')).mockResolvedValue([]);
  const ask = plateSearch(new Blob());
  await expect(ask()).rejects.toThrow('no reader');
  expect(await ask()).toEqual([]);
});
