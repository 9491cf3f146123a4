import { expect, test } from 'vitest';
import { amountText, parseAmount, parseQuantity } from './typedNumbers';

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

test.each([
  [1_500, '1500'],
  [1_500.5, '1500.5'],
  [12.555, '12,555'],
  [0.555, '0,555'],
])('%s stands in its field as "%s", and is read so again', (amount, text) => {
  expect([amountText(amount), parseAmount(text)]).toEqual([text, amount]);
});
