/*
 * Checks four suffix forms after names, dates, plates and numbers, where the word heard last
 * decides the vowels and consonants.
 */
import { expect, test } from 'vitest';
import { suffix } from './suffix';

// 25000 is a 5 with three zeros, so "bin" is heard last: its i gives "mi", and its final n drops
// the N of "NIn".
test.each([
  ['Ravelo', ['da', 'dan', 'nun', 'mu']],
  ['Eylül', ['de', 'den', 'ün', 'mü']],
  ['5 Ocak', ['ta', 'tan', 'ın', 'mı']],
  ['ravelo.com.tr', ['de', 'den', 'nin', 'mi']],
  ['34 KLM 482', ['de', 'den', 'nin', 'mi']],
  ['34 KLM 483', ['te', 'ten', 'ün', 'mü']],
  ['34 KLM 486', ['da', 'dan', 'nın', 'mı']],
  ['AB 123 CA', ['da', 'dan', 'nın', 'mı']],
  [0, ['da', 'dan', 'ın', 'mı']],
  [10, ['da', 'dan', 'un', 'mu']],
  [40, ['ta', 'tan', 'ın', 'mı']],
  [50, ['de', 'den', 'nin', 'mi']],
  [60, ['ta', 'tan', 'ın', 'mı']],
  [100, ['de', 'den', 'ün', 'mü']],
  [25_000, ['de', 'den', 'in', 'mi']],
  [2_000_000, ['da', 'dan', 'un', 'mu']],
] as const)('after "%s" stand %j', (after, suffixes) => {
  expect((['DA', 'DAn', 'NIn', 'mI'] as const).map((form) => suffix(after, form))).toEqual(suffixes);
});
