/*
 * Checks which error VinRules.validate gives for a typed number beside the stored one.
 */
import { expect, test } from 'vitest';
import { VinRules } from './VinRules';

const LETTERS = 'Şasi noda I, O ve Q harfi olmaz; 1 ve 0 rakamı olabilir.';

// Blanks and hyphens don't count: "ABC-12" equals the stored "abc 12", while "ABC-13" has 5
// characters.
test.each([
  [' wvw-zzz 1k z5w 123456 ', undefined, undefined],
  [' - ', undefined, undefined],
  ['WVWZZZ1KZ5W12345O', undefined, LETTERS],
  ['WVWZZZ1KZ5W12345', undefined, 'Şasi no 17 karakter olmalı (şu an 16).'],
  ['WVWZZZ1KZ5W_23456', undefined, 'Şasi no yalnız harf ve rakamdan oluşur.'],
  ['ABC-12', 'abc 12', undefined],
  ['ABC-13', 'abc 12', 'Şasi no 17 karakter olmalı (şu an 5).'],
])('%o in place of %o: %o', (typed, stored, error) => {
  expect(VinRules.validate(typed, stored)).toBe(error);
});
