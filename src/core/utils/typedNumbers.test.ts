/*
 * Runs each typed text through the three parsers side by side, since the same text can mean
 * different numbers as money, as a quantity or as a whole count. The second test checks that
 * amounts survive being written and read again.
 */
import { expect, test } from 'vitest';
import { FormatUtils } from './FormatUtils';
import { amountText, parseAmount, parseQuantity, parseWhole } from './typedNumbers';

test.each([
  ['1250', 1250, 1250, 1250],
  ['1.250', 1250, 1.25, 1250],
  ['1 250', 1250, 1250, 1250],
  ['1\u202f250\u202f000,5', 1_250_000.5, 1_250_000.5, undefined],
  ['1.250,50', 1250.5, 1250.5, undefined],
  ['1,250.50', 1250.5, 1250.5, undefined],
  ['12.345.678', 12_345_678, 12_345_678, 12_345_678],
  // A thousand and more, or one and a quarter.
  ['1,250', undefined, 1.25, undefined],
  ['1.25', 1.25, 1.25, undefined],
  [' 2,5 ', 2.5, 2.5, undefined],
  ['0.500', 0.5, 0.5, undefined],
  ['1250.500', 1250.5, 1250.5, undefined],
  ['-5', -5, -5, -5],
  ['₺ 1.000', 1000, undefined, 1000],
  ['1.250,50 tl', 1250.5, undefined, undefined],
  ['TL\u00a0500', 500, undefined, 500],
  ['12 50', undefined, undefined, undefined],
  ['12TL50', undefined, undefined, undefined],
  ['1.250.50', undefined, undefined, undefined],
  ['12abc', undefined, undefined, undefined],
  ['0x10', undefined, undefined, undefined],
  ['1e999', undefined, undefined, undefined],
  ['١٢', undefined, undefined, undefined],
  ['₺', undefined, undefined, undefined],
  ['', undefined, undefined, undefined],
])('"%s" is %s lira, %s litres and %s days', (text, amount, quantity, whole) => {
  // "1.250" is 1250 lira but 1.25 litres, because a lone point before three digits parts thousands
  // only in money and whole counts.
  expect([parseAmount(text), parseQuantity(text), parseWhole(text)]).toEqual([amount, quantity, whole]);
});

test.each([1_500, 1_500.5, 12.555, 0.555, -1_250.5])('%s is read as the app writes it', (amount) => {
  // 12.555 is written as "12.5550", since three decimals would be read as 12555.
  expect(parseAmount(amountText(amount))).toBe(amount);
  // Only close, as rounding to kuruş may move the amount slightly.
  expect(parseAmount(FormatUtils.tl(amount))).toBeCloseTo(amount, 1);
});
