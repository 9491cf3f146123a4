/*
 * Checks which fields a workshop gets from its trades or categories, and how an edit is merged
 * with newer values before saving.
 */
import { expect, test } from 'vitest';
import { Business } from '~/domain/entities/Business';
import { measurementFields } from './measurementFields';
import { byCode, measurementsToSave } from './measurementsToSave';

// Two trades share boya_kalinligi, which appears once. In the third case the trades measure
// nothing, yet the categories stay unused, and constructor must not find an inherited property.
test.each([
  [{ work_trades: ['boyaci', 'kaportaci'] }, ['boya_kalinligi', 'firin_sicakligi', 'sasi_sapma']],
  [{ work_trades: [], categories: ['klima'] }, ['gaz_tipi', 'gaz_miktari', 'cikis_sicakligi']],
  [{ work_trades: ['jant', 'constructor'], categories: ['klima'] }, []],
  [{}, []],
])('a workshop with %j measures %j', (business, codes) => {
  expect(measurementFields(Business.fromJson(business)).map(({ code }) => code)).toEqual(codes);
});

test('a save keeps what a colleague has measured meanwhile, and drops what was cleared', () => {
  const fields = measurementFields(Business.fromJson({ work_trades: ['mekanik', 'oto_elektrik'] }));
  const of = (values: Record<string, unknown>) =>
    byCode(Object.entries(values).map(([code, value]) => ({ code, value, share: false })));
  // No field of these trades has the code eski, so it is not saved.
  const loaded = of({ kompresyon: 150, aku_voltaji: 12.1, eski: 1 });
  const saved = measurementsToSave(fields, {
    known: [loaded],
    current: { ...loaded, ...of({ kompresyon: 155, yag_basinci: 3 }) },
    edited: { ...loaded, ...of({ aku_voltaji: '', sarj_akimi: null }) },
  });
  // The colleague's 155 wins over the untouched 150; the emptied aku_voltaji goes, while null
  // stays.
  expect(saved.map(({ code, value }) => [code, value])).toEqual([
    ['kompresyon', 155],
    ['yag_basinci', 3],
    ['sarj_akimi', null],
  ]);
});
