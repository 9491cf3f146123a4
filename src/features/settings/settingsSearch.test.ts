/*
 * Pins down the search: an empty query finds everything, word order and dotted or dotless capitals
 * do not matter, and one missing word fails.
 */
import { expect, test } from 'vitest';
import { settingsSearchMatches, settingsSearchNormalize } from './settingsSearch';

const SHIFTS = "Ekip Vardiyam İş Başı / İş Sonu ve KVKK'lı konum paylaşımı";

test.each([
  ['', true],
  ['  konum   vardiya ', true],
  ['İŞ BAŞI', true],
  ['PAYLAŞIMI', true],
  ['PAYLAŞİMİ', true],
  ['vardiya fatura', false],
])('"%s" finds the shifts: %s', (typed, found) => {
  expect(settingsSearchMatches(settingsSearchNormalize(typed), SHIFTS)).toBe(found);
});
