/*
 * Checks that made-up names are told apart from real ones, and that lists follow the rule on phone
 * numbers.
 */
import { expect, test } from 'vitest';
import { fallbackName, givenName, listedName } from './customerName';

test.each([
  fallbackName('', '0532 000 11 22', '34 ABC 123'),
  fallbackName('', '+90 (532) 000-11-22', ''),
  fallbackName('', '', '34 ABC 123'),
  fallbackName('', '', ''),
])('nobody is greeted as %o', (name) => {
  expect(givenName(name)).toBe('');
});

// Near misses: '1881' has too few digits, 'Ali 0532 000 11 22' has letters, and 'Müşteri
// Hizmetleri' lacks the separator.
test.each(['Ali Er', 'Müşteri Hizmetleri', '3M Oto', '1881', 'Ali 0532 000 11 22', 'علي'])(
  '%o is the name of somebody',
  (name) => {
    expect([givenName(name), listedName(name, '0532 000 11 22')]).toEqual([name, name]);
  },
);

test('a list shows the number as it is by now, and only to those who may see it', () => {
  // Has exactly ten digits, the fewest that count as a number.
  const name = '0532 000 11 2';
  expect([listedName(name, '0532 000 11 22'), listedName(name)]).toEqual(['0532 000 11 22', 'Müşteri']);
});
