import { expect, test } from 'vitest';
import { buildBenchmarkPrices, parseFreePriceLines } from './servicePrices';

test.each([
  ['Boya = 1200', 1200, undefined],
  ['Boya = 1.500 ₺', 1500, undefined],
  ['Boya=1.200 – 1.500', 1200, 1500],
  ['Boya = 500-500', 500, undefined],
  ['A = B = 700', 700, undefined],
  ['Boya = 1500.50', undefined, undefined],
  ['Boya = 12.5', undefined, undefined],
  ['Boya = 1200,50', undefined, undefined],
  ['Boya = 1000001', undefined, undefined],
  ['Boya 1200', undefined, undefined],
  ['= 1200', undefined, undefined],
])('the line "%s" costs from %s to %s', (line, fromTry, toTry) => {
  const { prices, unread, error } = parseFreePriceLines(`\n${line}\n `);
  expect([error, prices[0]?.fromTry, prices[0]?.toTry, unread]).toEqual([
    undefined,
    fromTry,
    toTry,
    fromTry === undefined ? 1 : 0,
  ]);
});

test('a range that ends below its start holds up the save', () => {
  expect(parseFreePriceLines('Boya = 500-300').error).toBe('Boya: En çok tutar, en az tutardan küçük olamaz.');
});

test.each([
  ['1.250', '', undefined],
  ['', '', undefined],
  ['', '900', 'Triger: önce en az tutarı yazın.'],
  ['900', '800', 'Triger: En çok tutar, en az tutardan küçük olamaz.'],
  ['12,5', '', 'Triger: tutar 0 ile 1.000.000 arasında tam sayı olmalı.'],
  ['900', '1000001', 'Triger: tutar 0 ile 1.000.000 arasında tam sayı olmalı.'],
])('a compared service from "%s" to "%s": %s', (from, to, error) => {
  const reading = buildBenchmarkPrices([{ key: 'triger', label: 'Triger' }], new Map([['triger', { from, to }]]));
  expect(reading.error).toBe(error);
});
