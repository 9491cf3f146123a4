import { expect, test } from 'vitest';
import { JobFormDef } from './JobFormDef';
import { JobFormFieldDef } from './JobFormFieldDef';
import { resolveOpenForms } from './resolveOpenForms';

const open = (tradeKey: string, formCode: string, prefill = {}) => ({
  tradeKey,
  formCode,
  version: 9,
  hints: ['Göstergeden okuyun.'],
  prefill,
});

test('an open form comes with its fields; one that the app lacks is left out', () => {
  const forms = resolveOpenForms([
    open('mekanik', 'obd_ariza'),
    open('mekanik', 'aku_test'),
    open('constructor', 'name'),
    open('mekanik', 'obd_ariza'),
  ]);
  expect(forms.map(({ def }) => def.title)).toEqual(['Arıza tespiti (OBD)', 'Arıza tespiti (OBD)']);
  expect(forms[0]!.def.sections.map(({ code }) => code)).toEqual(['tarama', 'foto']);
  expect(forms[0]).toMatchObject({ tradeKey: 'mekanik', hints: ['Göstergeden okuyun.'], prefill: {} });
});

test('a new form begins with the words and choices that the server proposes, as far as they fit', () => {
  const proposals = {
    km: 125_000,
    dosya_turu: 'taksit',
    hasarli_paneller: ['kaput', 7, 'kanat', 'sasi_uzanti'],
    hasar_tipi: ['kanat'],
    gocuk_boyutu: '2_5',
    renk_kodu: ` ${'A'.repeat(40)}`,
    garanti_notu: '  ',
    tutanak_var: true,
  };
  expect(resolveOpenForms([open('kaportaci', 'kaporta_hasar', proposals)])[0]!.prefill).toEqual({
    hasarli_paneller: ['kaput', 'sasi_uzanti'],
    gocuk_boyutu: '2_5',
    renk_kodu: ` ${'A'.repeat(29)}`,
  });
});

test('a definition is read as far as it is sound', () => {
  const fields = [
    { code: 'foto', type: 'photo', label: 'Foto', required: true, max_photos: 2.9 },
    { code: 'tip', type: 'select', label: 'Tip', options: [{ value: 1, label: 'Bir' }, 'iki'], required: 'yes' },
    'a word',
    { code: 'hc', type: 'before_after', label: 'HC', value_type: 'integer', visible_when: { field: 7, equals: true } },
  ];
  const def = JobFormDef.fromMap({ code: 'x', title: 'X', version: 2.9, sections: [{ code: 's', fields }, 3] });
  expect([def.version, def.sections.length, JobFormDef.fromMap({}).version]).toEqual([2, 1, 1]);
  const [photo, choice, pair] = JobFormDef.fields(def);
  expect(photo).toMatchObject({ required: false, maxPhotos: 2 });
  expect(choice).toMatchObject({ required: false, options: [{ value: '1', label: 'Bir' }], maxLength: 200 });
  expect([pair!.visibleWhen, JobFormFieldDef.isInteger(pair!)]).toEqual([undefined, true]);
});
