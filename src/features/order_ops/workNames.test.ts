import { expect, test } from 'vitest';
import { distinctNames, matchingNames, typedPrice } from './workNames';

const names = distinctNames([' Ön balata ', 'Balata sökümü', 'ÖN BALATA', ' ', 'Arka balata', 'Disk']);

test.each([
  ['bal', ['Balata sökümü', 'Ön balata', 'Arka balata']],
  [' ÖN ', ['Ön balata']],
  ['  ', []],
  ['far', []],
])('"%s" finds %j', (typed, found) => {
  expect(matchingNames(names, typed)).toEqual(found);
});

test('no more than eight are proposed', () => {
  const many = Array.from({ length: 20 }, (_, i) => `Bakım ${i}`);
  expect(matchingNames(many, 'bakım')).toEqual(many.slice(0, 8));
});

test.each([
  [1250, '1250'],
  [1250.5, '1250,50'],
  [99.9, '99,90'],
])('a price of %d stands in its field as "%s"', (price, text) => {
  expect(typedPrice(price)).toBe(text);
});
