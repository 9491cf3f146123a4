/*
 * Checks both functions on the same names, since they differ on purpose: "ismail" stands under "İ"
 * but is drawn as "I".
 */
import { expect, test } from 'vitest';
import { initialLetter, initials } from './initials';

test.each([
  ['Ayşe Nur Kaya', 'A', 'AK'],
  [' Mehmet ', 'M', 'M'],
  ['ismail', 'İ', 'I'],
  ['ışık', 'I', 'I'],
  ['şule öz', 'Ş', 'ŞÖ'],
  ['3M Oto', '#', '3O'],
  ['🚗 Kiralama', '#', '🚗K'],
  ['  ', '#', '?'],
])('%o stands under %s and is drawn as %s', (name, letter, drawn) => {
  expect([initialLetter(name), initials(name)]).toEqual([letter, drawn]);
});
