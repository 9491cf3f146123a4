/*
 * Plays sequences of plate boxes with made-up times through PlateAutoZoom. The calls in a test
 * build on each other, because the instance counts small frames and remembers its last change, so
 * their order matters.
 */
import { beforeEach, expect, test } from 'vitest';
import type { Rect } from '~/core/utils/Rect';
import { PlateAutoZoom } from './PlateAutoZoom';

const image = { width: 1280, height: 720 };
/**
 * Of 1280 pixels, 200 are about 16 % and too small, while the 320 of `wide` are exactly the 25 %
 * that count as readable.
 */
const small: Rect = { left: 540, top: 330, right: 740, bottom: 370 };
const wide: Rect = { left: 480, top: 330, right: 800, bottom: 370 };
/**
 * Its right side is 560 from the centre; 640 × 0.84 / 560 is 0.96, so there is no room to zoom.
 */
const atEdge: Rect = { left: 1000, top: 330, right: 1200, bottom: 370 };

let auto: PlateAutoZoom;
beforeEach(() => {
  auto = new PlateAutoZoom();
});
const decide = (box: Rect | undefined, now: number, current = 1, { min = 1, max = 8 } = {}) =>
  auto.decide(box, image, now, { min, max, current });

test('a small plate is zoomed in on at its second frame, then at most every 1.5 s', () => {
  expect([decide(small, 0), decide(small, 300)]).toEqual([undefined, 2]);
  // The last change was at 300, so the pause of 1,500 ms ends at exactly 1,800.
  expect([decide(small, 600, 2), decide(small, 1_799, 2), decide(small, 1_800, 2)]).toEqual([undefined, undefined, 4]);
});

test('a plate that can be read already, or would leave the frame, is not zoomed in on', () => {
  // The readable frame resets the count, so the last small one is a first frame again.
  expect([decide(small, 0), decide(wide, 300), decide(small, 600)]).toEqual([undefined, undefined, undefined]);
  auto.reset();
  expect([decide(atEdge, 0), decide(atEdge, 300)]).toEqual([undefined, undefined]);
});

// Doubling 3 gives 6, which is capped at 4. A minimum of 5 outranks that cap. From 3.9 only 0.1 is
// left, less than the smallest change of 0.15.
test.each([
  [3, { max: 10 }, 4],
  [1, { max: 1.5 }, 1.5],
  [1, { min: 5, max: 10 }, 5],
  [3.9, { max: 10 }, undefined],
])('from %d with limits %o it goes to %s', (current, limits, expected) => {
  decide(small, 0, current, limits);
  expect(decide(small, 300, current, limits)).toBe(expected);
});

test('once the plate has been gone for 3 s, the zoom returns to where it was', () => {
  decide(small, 0);
  decide(small, 300);
  // Last seen at 300, the plate counts as gone at 3,300. Returning clears the remembered zoom, so
  // 9,000 yields nothing.
  const gone = [1_000, 3_299, 3_300, 9_000].map((now) => decide(undefined, now, 2));
  expect(gone).toEqual([undefined, undefined, 1, undefined]);
});

test('after the user has zoomed, it never interferes again', () => {
  auto.userOverride();
  auto.reset();
  expect([auto.disabled, decide(small, 0), decide(small, 300)]).toEqual([true, undefined, undefined]);
});
