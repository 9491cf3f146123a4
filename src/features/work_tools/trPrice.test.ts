import { expect, test } from 'vitest';
import { parseAmount } from '~/core/utils/typedNumbers';
import { formatTrPrice } from './trPrice';

test.each([
  [0, '0'],
  [999, '999'],
  [1234.5, '1.234,5'],
  [1234.05, '1.234,05'],
  [1234567.25, '1.234.567,25'],
])('%d is written %s, and read again', (price, text) => {
  expect(formatTrPrice(price)).toBe(text);
  expect(parseAmount(text)).toBe(price);
});
