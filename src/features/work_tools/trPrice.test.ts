import { expect, test } from 'vitest';
import { formatTrPrice, parseTrPrice } from './trPrice';

test.each([
  [0, '0'],
  [999, '999'],
  [1234.5, '1.234,5'],
  [1234.05, '1.234,05'],
  [1234567.25, '1.234.567,25'],
])('%d is written %s, and read again', (price, text) => {
  expect(formatTrPrice(price)).toBe(text);
  expect(parseTrPrice(text)).toBe(price);
});

test.each([
  ['', undefined],
  [' ₺ ', undefined],
  ['1.250 TL', 1250],
  ['1250.5', 1250.5],
  ['1.25', 1.25],
  ['12,5 tl', 12.5],
  ['12,345', Number.NaN],
  ['1,2,3', Number.NaN],
  ['-5', Number.NaN],
  ['yüz', Number.NaN],
])('"%s" typed as a price', (text, price) => {
  expect(parseTrPrice(text)).toBe(price);
});
