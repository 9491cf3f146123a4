import { expect, test } from 'vitest';
import { normalizeLevel, pushLevel } from './voiceLevels';

test('a level becomes a bar between silence and full', () => {
  expect([-60, -50, -25, 0, 3, Number.NaN, -Infinity].map(normalizeLevel)).toEqual([0, 0, 0.5, 1, 1, 0, 0]);
});

test('the meter keeps the newest 32 levels', () => {
  const full = Array.from({ length: 32 }, (_, i) => i / 32);
  expect(pushLevel(full, 1)).toEqual([...full.slice(1), 1]);
  expect(full).toHaveLength(32);
});
