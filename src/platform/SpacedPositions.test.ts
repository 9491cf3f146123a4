import { expect, onTestFinished, test, vi } from 'vitest';
import { SpacedPositions } from './SpacedPositions';

test('of a phone on its way comes one position an interval, and at last where it stands', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const passed: number[] = [];
  const spaced = new SpacedPositions({ distanceMetres: 100, intervalMs: 1_000 }, (position) =>
    passed.push(position.longitude),
  );
  const add = (longitude: number) => spaced.add({ latitude: 41, longitude, accuracy: 10 });

  for (const longitude of [29, 29.01, 29.02]) add(longitude);
  expect(passed).toEqual([29]);
  vi.advanceTimersByTime(1_000);
  expect(passed).toEqual([29, 29.02]);

  // 84 metres, then 168.
  vi.advanceTimersByTime(5_000);
  add(29.021);
  expect(passed).toHaveLength(2);
  add(29.022);
  expect(passed).toEqual([29, 29.02, 29.022]);
  add(29.03);
  spaced.end();
  vi.advanceTimersByTime(5_000);
  expect(passed).toHaveLength(3);
});
