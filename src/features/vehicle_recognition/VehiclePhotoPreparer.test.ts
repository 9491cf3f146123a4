/*
 * Checks which parts of a photo get covered, and when covering is refused, using only rectangles
 * and strings, so no picture is decoded. blurTargets picks the boxes with the help of
 * looksLikePlate; maskPlan checks them against the frame and the plates, then widens them through
 * padded. The picture is 1000 by 1000, which makes the margins easy to follow.
 */
import { expect, test } from 'vitest';
import type { OcrLine } from '~/core/reading/OcrLine';
import type { Rect } from '~/core/utils/Rect';
import { type PhotoFindings, VehiclePhotoPreparer } from './VehiclePhotoPreparer';

const { maskPlan, blurTargets, inFrame, looksLikePlate, padded } = VehiclePhotoPreparer;

const size = { width: 1000, height: 1000 };
const rect = (left: number, top: number, right: number, bottom: number): Rect => ({ left, top, right, bottom });
const line = (text: string, box = rect(400, 400, 500, 420)): OcrLine => ({ text, box });

// Only letters and digits count, 5 to 11 of them: 12345 and the eleven digits of 0532 111 22 33
// stand on the two edges.
test.each([
  ['34 ABC 123', true],
  ['0532 111 22 33', true],
  ['12345', true],
  ['B 12', false],
  ['1234', false],
  ['ABCDEFG', false],
  ['GOLF 7', false],
  ['a line that is far too long 123', false],
])('%s may be a plate: %s', (text, expected) => {
  expect(looksLikePlate(text)).toBe(expected);
});

// A kept text must match exactly and hold fewer than two digits, and must not look like a plate.
test.each<[string, PhotoFindings, boolean]>([
  ['a badge that may be seen', { lines: [line('TDI')], keepTexts: ['TDI'] }, false],
  ['the same badge when nobody asked for it', { lines: [line('TDI')] }, true],
  ['a badge with more than one digit', { lines: [line('1.6 TDI')], keepTexts: ['1.6 TDI'] }, true],
  ['one that is written differently', { lines: [line('TDI')], keepTexts: ['Tdi'] }, true],
  ['a plate, whatever was asked for', { lines: [line('34 ABC 123')], keepTexts: ['34 ABC 123'] }, true],
])('%s is covered: %s', (_, findings, covered) => {
  expect(blurTargets(size, findings).length > 0).toBe(covered);
});

test('a plate that only the second look made out is covered too', () => {
  const plate = rect(100, 800, 300, 840);
  const findings = { lines: [line('Yıldız Oto')], plates: [plate], plateRead: true };
  // A fifth of 200 by 40 adds 40 at the sides and 8 above and below; plates come before lines.
  expect(maskPlan(size, findings)[0]).toEqual(rect(60, 792, 340, 848));
});

// The plate's 440000 pixels exceed the 150000 allowed, so its overlapping lines replace it. The
// lower one covers 200000, about 45 percent where more than 30 is needed, so nothing is refused.
test('of a plate that fills the picture, its lines are covered', () => {
  const lines = [line('34', rect(100, 200, 500, 450)), line('ABC 123', rect(100, 500, 900, 750))];
  const plates = [rect(100, 200, 900, 750)];
  const targets = blurTargets(size, { lines, plates });
  expect(targets.every(({ top, bottom }) => bottom - top === 250)).toBe(true);
  expect(maskPlan(size, { lines, plates, plateRead: true })).toHaveLength(targets.length);
});

// In the fifth case the line shares only 20 rows with a plate of 420, about 5 percent. Even a text
// that may be seen must lie within the frame.
test.each<[string, PhotoFindings]>([
  ['plateNotLocated', { plateRead: true }],
  ['plateNotLocated', { plateRead: true, lines: [line('Yıldız Oto')] }],
  ['plateNotLocated', { plateRead: true, lines: [line('Yıldız Oto')], plates: [rect(0, 0, 0, 0)] }],
  ['plateNotLocated', { plateRead: true, lines: [line('TDI')], plates: [rect(0, 500, 1000, 1000)] }],
  [
    'plateNotLocated',
    { plateRead: true, lines: [line('Yıldız Oto', rect(100, 700, 900, 760))], plates: [rect(100, 300, 900, 720)] },
  ],
  ['boxOutOfFrame', { lines: [line('TDI', rect(900, 0, 1060, 20))], keepTexts: ['TDI'] }],
  ['boxOutOfFrame', { faces: [rect(0, -60, 100, 100)] }],
])('the photo stays on the phone: %s', (reason, findings) => {
  expect(() => maskPlan(size, findings)).toThrow(expect.objectContaining({ name: 'PhotoMaskRefused', reason }));
});

test('boxes may leave the picture a little, and are painted larger than they are, faces most of all', () => {
  // The tolerance is 5 percent of 1000 plus 2 pixels, hence 1052.
  expect([1052, 1053].map((right) => inFrame(rect(900, 0, right, 20), size))).toEqual([true, false]);
  const box = rect(200, 200, 300, 300);
  expect(maskPlan(size, { lines: [line('0532', box)], faces: [box] })).toEqual([
    rect(180, 180, 320, 320),
    rect(165, 165, 335, 335),
  ]);
  // The right edge, 101 + 24.2, is rounded up to 126; the others stop at the picture or fall on
  // whole pixels.
  expect(padded(rect(-20, 990, 101, 1010), size)).toEqual(rect(0, 986, 126, 1000));
});
