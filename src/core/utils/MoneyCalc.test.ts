/*
 * Pins down the calculator's precedence, its rounding to two decimals and the texts it refuses.
 */
import { expect, test } from 'vitest';
import { MoneyCalc } from './MoneyCalc';

// toBe tells 0 from -0, so "0-0,001" must give a plain zero. "1.250,50" is refused because its
// comma becomes a second point.
test.each([
  ['2+3×4', 14],
  ['8÷2×4', 16],
  ['8/2*4', 16],
  ['10-2-3', 5],
  ['10-6÷4', 8.5],
  ['1,5+2,25', 3.75],
  ['0,1+0,2', 0.3],
  ['0,125', 0.13],
  ['1,005', 1.01],
  ['8,165', 8.17],
  ['0-1,005', -1.01],
  ['0-0,001', 0],
  ['12 345', 12345],
  ['100-250', -150],
  ['1.250,50', undefined],
  ['5÷0', undefined],
  ['-5', undefined],
  ['5+', undefined],
  ['5+×3', undefined],
  ['12a', undefined],
  ['1e999', undefined],
  ['', undefined],
])('%s is %s', (expression, result) => {
  expect(MoneyCalc.evaluate(expression)).toBe(result);
});

test('an amount fills its field with no decimals or with two', () => {
  expect([1250, 12.5, 0.3, 1.005].map(MoneyCalc.toField)).toEqual(['1250', '12.50', '0.30', '1.01']);
});
