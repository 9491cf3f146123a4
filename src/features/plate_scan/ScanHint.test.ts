/*
 * A table of seen frames and the hint each should give, covering the order in which the checks win
 * over one another.
 */
import { expect, test } from 'vitest';
import { hintFor } from './ScanHint';

/**
 * Each misses one limit only: 40 is below 55, and 4 is below 4.5.
 */
const [dark, blurred] = [
  { brightness: 40, sharpness: 9 },
  { brightness: 120, sharpness: 4 },
];

test.each([
  ['a dark frame, even with a plate in it', { quality: dark, plateWidth: 0.4 }, 'lowLight'],
  ['a dark frame with the torch on', { quality: dark, plateWidth: 0.4, torchOn: true }, 'reading'],
  ['a small plate', { quality: blurred, plateWidth: 0.3 }, 'moveCloser'],
  ['a plate of the right size', { plateWidth: 0.4 }, 'reading'],
  ['a blurred frame without one', { quality: blurred, textInGuide: true }, 'holdSteady'],
  ['some other text in the guide', { textInGuide: true }, 'moveCloser'],
  ['nothing', {}, 'aim'],
])('the hint for %s', (_, seen, hint) => {
  expect(hintFor({ torchOn: false, textInGuide: false, ...seen })).toBe(hint);
});
