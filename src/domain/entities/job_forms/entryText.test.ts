/*
 * Runs one entry of each kind through entryText and compares the whole line.
 */
import { expect, test } from 'vitest';
import { entryText } from './entryText';

const rows = [{ value: 'on_aks', label: 'Ön aks' }];

// The rows also fix the edges: a time keeps its written hour despite the Z, a null measurement is
// left out, a row without a label shows its key, a missing half of a pair becomes a dash while 0
// stays 0, and an unknown unit is printed as it came.
test.each<[string, Record<string, unknown>, string]>([
  ['boolean', { value: true }, 'Evet'],
  ['boolean', {}, 'Hayır'],
  ['select', { value: 'oem', value_label: 'Orijinal (OEM)' }, 'Orijinal (OEM)'],
  ['multi_select', { value: ['kaput', 'tavan'], value_label: null }, 'kaput, tavan'],
  ['catalog', { value: { catalog_item_id: 4, text: '5W-30' } }, '5W-30'],
  ['catalog', { value: { catalog_item_id: 4 } }, ''],
  ['photo', { value: [1, 2] }, '2 fotoğraf'],
  ['audio', {}, '0 ses kaydı'],
  ['datetime', { value: '2025-03-07T09:05:30Z' }, '07.03.2025 09:05'],
  ['datetime', { value: 'yarın' }, 'yarın'],
  ['measure_table', { unit: 'mm', rows, value: { on_aks: 2.5, arka: 6, orta: null } }, 'Ön aks: 2,5 mm · arka: 6 mm'],
  ['before_after', { unit: 'percent', value: { before: 3.1 } }, 'Önce 3,1 → Sonra — %'],
  ['before_after', { value: { before: 3.1, after: 0 } }, 'Önce 3,1 → Sonra 0'],
  ['integer', { unit: 'km', value: 90_000 }, '90000 km'],
  ['number', { unit: 'km', value: null }, ''],
  ['number', { unit: 'furlong', value: 3 }, '3 furlong'],
])('%s %j is "%s"', (type, entry, text) => {
  expect(entryText({ type, ...entry })).toBe(text);
});
