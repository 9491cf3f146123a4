/*
 * Checks the geometry of card and spotlight with plain numbers, on a screen of 360 by 740.
 */
import { expect, test } from 'vitest';
import { placeTourCard, tourCardLimit, tourSpotlight } from './tourLayout';

const area = { left: 12, top: 12, right: 348, bottom: 728 };
const card = { width: 336, height: 200 };
const wide = (top: number, bottom: number) => ({ left: 2, top, right: 358, bottom });

// First row: 728 - 120 - 12 leaves 596 below. Third: at most 76 remain, under 168, so the whole
// height of 716 counts.
test.each([
  ['below a control at the top', wide(60, 120), 596, 132],
  ['above one at the bottom', wide(640, 738), 616, 428],
  ['over one that leaves no room', wide(100, 650), 716, 12],
])('the card stands %s', (_, spotlight, limit, top) => {
  expect(tourCardLimit(spotlight, area)).toBe(limit);
  expect(placeTourCard(spotlight, area, card)).toEqual({ left: 12, top });
});

test('the light stays on the screen', () => {
  const part = { left: 0, top: 700, right: 360, bottom: 740 };
  // The ring of 6 would reach past three sides, where the edge of 2 holds it.
  expect(tourSpotlight(part, { width: 360, height: 740 })).toEqual({ left: 2, top: 694, right: 358, bottom: 738 });
});
