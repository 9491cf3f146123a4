import { expect, onTestFinished, test, vi } from 'vitest';
import { SpacedPositions } from './SpacedPositions';

/** What comes of the way of a phone, and whether it is of use. */
function begin() {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const passed: number[] = [];
  const line = { isBroken: false };
  const spaced = new SpacedPositions({ distanceMetres: 100, intervalMs: 1_000 }, async ({ longitude }) => {
    passed.push(longitude);
    return !line.isBroken;
  });
  const add = (longitude: number) => spaced.add({ latitude: 41, longitude, accuracy: 10 });
  return { passed, line, spaced, add, wait: vi.advanceTimersByTimeAsync };
}

test('of a phone on its way comes one position an interval, and at last where it stands', async () => {
  const { passed, spaced, add, wait } = begin();

  for (const longitude of [29, 29.01, 29.02]) add(longitude);
  expect(passed).toEqual([29]);
  await wait(1_000);
  expect(passed).toEqual([29, 29.02]);

  // 84 metres, then 168.
  await wait(5_000);
  add(29.021);
  expect(passed).toHaveLength(2);
  add(29.022);
  expect(passed).toEqual([29, 29.02, 29.022]);
  add(29.03);
  spaced.end();
  await wait(5_000);
  expect(passed).toHaveLength(3);
});

test('a position that did not arrive comes again, though the phone has not moved since', async () => {
  const { passed, line, add, wait } = begin();
  add(29);
  await wait(1_000);
  line.isBroken = true;
  add(29.01);
  line.isBroken = false;
  await wait(5_000);
  expect(passed).toEqual([29, 29.01, 29.01]);
});
