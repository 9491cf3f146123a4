import { expect, test } from 'vitest';
import { parseAmount, parseQuantity } from './typedNumbers';

test.each([
  ['1250', 1250, 1250],
  ['1.250', 1250, 1.25],
  ['1.250,50', 1250.5, undefined],
  ['12.345.678', 12_345_678, undefined],
  ['1.25', 1.25, 1.25],
  [' 2,5 ', 2.5, 2.5],
  ['0.500', 0.5, 0.5],
  ['1250.500', 1250.5, 1250.5],
  ['12abc', undefined, undefined],
  ['0x10', undefined, undefined],
  ['', undefined, undefined],
])('"%s" is %s lira, but %s litres', (text, amount, quantity) => {
  expect([parseAmount(text), parseQuantity(text)]).toEqual([amount, quantity]);
});
