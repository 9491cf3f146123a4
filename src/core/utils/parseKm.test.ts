/*
 * Pins which blanks and points a typed distance may hold, and which texts give undefined.
 */
import { expect, test } from 'vitest';
import { parseKm } from './parseKm';

test.each([
  ['15000', 15_000],
  [' 120.000 ', 120_000],
  ['1 200.000', 1_200_000],
  ['12a', undefined],
  ['12.5', undefined],
  ['', undefined],
])('"%s" km is %s', (text, km) => {
  expect(parseKm(text)).toBe(km);
});
