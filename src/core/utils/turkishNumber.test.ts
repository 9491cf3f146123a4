/*
 * Holds the formatter to what Intl writes for tr-TR, over halves, thousands and negatives.
 */
import { expect, test } from 'vitest';
import { turkishNumber } from './turkishNumber';

const NUMBERS = [0, -0.004, 0.5, 1.005, 2.675, -8.345, 12.5, 999.995, 1_234.5, -1_250, 1_234_567.891, 123_456_789.015];

test.each([
  { least: 0, most: 0 },
  { least: 0, most: 1 },
  { least: 1, most: 1 },
  { least: 0, most: 2 },
  { least: 2, most: 2 },
])('numbers are written as the browser would: $least to $most digits after the comma', ({ least, most }) => {
  // With 'negative' the browser drops the minus of a number that rounds to zero, so -0.004 has
  // none on either side.
  const browser = new Intl.NumberFormat('tr-TR', {
    minimumFractionDigits: least,
    maximumFractionDigits: most,
    signDisplay: 'negative',
  });
  expect(NUMBERS.map(turkishNumber({ least, most }))).toEqual(NUMBERS.map(browser.format));
});
