/*
 * Pins down how checkValues judges answers against a form definition and the exact Turkish
 * messages it gives. A table of cases covers refusals and accepted edge cases by field type, and
 * two further tests cover hidden amounts and values that are merely unlikely. Each check builds a
 * one-field form through JobFormDef.fromMap and compares the resulting errors and warnings, both
 * keyed by field code.
 */
import { expect, test } from 'vitest';
import { checkValues } from './checkValues';
import { JobFormDef } from './JobFormDef';

/**
 * Wraps the fields in the smallest definition these tests need, one section in one form, and goes
 * through fromMap so that defaults are those of a real definition. The photo and audio cases
 * without max_photos rely on this.
 */
const formWith = (...fields: object[]) => JobFormDef.fromMap({ code: 'x', sections: [{ code: 's', fields }] });

const km = { type: 'number', unit: 'km', min: 0, max: 2_000_000 };
/**
 * Rows are judged in order and the table gets a single message, from the first bad row: 'x' before
 * -1 asks for a number, -1 before 'x' reports the minimum. Null and blank rows are skipped.
 */
const table = { type: 'measure_table', value_type: 'integer', min: 0 };
/**
 * warn_min and warn_max mark what is unlikely, not what is forbidden, so there is no min or max
 * here that could turn the answer into an error.
 */
const charge = { type: 'number', unit: 'volt', warn_min: 13.5, warn_max: 14.5 };

// Required means answered, not truthy: false satisfies a boolean, and a catalog id is enough even
// with blank text. In before_after, '' and null count as empty, but a lone space is taken as an
// attempt at a number and fails as one. '1e999' is refused because JavaScript turns it into
// Infinity. A datetime must stop at the minutes: a bare date fails, and so does one with seconds.
test.each<[field: object, answer: unknown, error: string | undefined]>([
  [{ type: 'boolean', required: true }, undefined, 'Zorunlu alan.'],
  [{ type: 'boolean', required: true }, false, undefined],
  [{ type: 'text', required: true }, '  ', 'Zorunlu alan.'],
  [{ type: 'catalog', required: true }, { catalog_item_id: null, text: ' ' }, 'Zorunlu alan.'],
  [{ type: 'catalog', required: true }, { catalog_item_id: 4, text: '' }, undefined],
  [{ type: 'before_after', required: true }, { before: '', after: null }, 'Zorunlu alan.'],
  [{ type: 'before_after', required: true }, { before: ' ' }, 'Sayı girin.'],
  [km, -5, 'En az 0 km'],
  [km, 2_500_000, 'En fazla 2000000 km'],
  [km, 12.5, undefined],
  [km, 'on iki', 'Sayı girin.'],
  [km, '1e999', 'Sayı girin.'],
  [{ type: 'number', min: 0 }, -1, 'En az 0'],
  [{ type: 'integer' }, 3.5, 'Tam sayı girin.'],
  [{ type: 'integer' }, 3, undefined],
  [table, { on: null, arka: '', sol: 7 }, undefined],
  [table, { on: 'x', arka: -1 }, 'Sayı girin.'],
  [table, { on: -1, arka: 'x' }, 'En az 0'],
  [{ type: 'photo', max_photos: 2 }, [1, 2, 3], 'En çok 2 fotoğraf.'],
  [{ type: 'photo' }, [1, 2, 3], undefined],
  [{ type: 'audio' }, [1, 2], 'En çok 1 ses kaydı.'],
  [{ type: 'datetime' }, '2025-03-07', 'Tarih ve saat girin.'],
  [{ type: 'datetime' }, '2025-03-07T09:05', undefined],
  [{ type: 'datetime' }, '2025-03-07T09:05:00', 'Tarih ve saat girin.'],
])('%j answered with %j: %s', (field, answer, error) => {
  const check = checkValues(formWith({ ...field, code: 'a' }), { a: answer });
  // Comparing the whole result also proves that no case in the table leaves a warning behind.
  expect(check).toEqual({ errors: error ? { a: error } : {}, warnings: {} });
});

test('an amount that nobody can see keeps nothing from being saved', () => {
  const form = formWith({ code: 'a', type: 'number', unit: 'tl', max: 100 });
  // The same answer and form are checked twice, so seesAmounts is the only thing that differs.
  const errorsFor = (seesAmounts: boolean) => checkValues(form, { a: 450 }, { seesAmounts }).errors;
  // 450 is over the max of 100 and is an error for someone who sees amounts. Someone who doesn't
  // could not correct the field, so the error is dropped and the rest of the form can be saved.
  expect([errorsFor(true), errorsFor(false)]).toEqual([{ a: 'En fazla 100 TL' }, {}]);
});

test('an unlikely number is pointed out, and may be saved', () => {
  const warningOf = (answer: unknown) => checkValues(formWith({ ...charge, code: 'a' }), { a: answer });
  // 15 lies above warn_max 14.5, yet errors stays empty. The limit is written with a decimal
  // comma, as Turkish does.
  expect(warningOf(15)).toEqual({ errors: {}, warnings: { a: '14,5 V üstünde — emin misiniz?' } });
  // The answer is text here: '12' is read as the number 12 before it is compared with warn_min
  // 13.5.
  expect(warningOf('12')).toEqual({ errors: {}, warnings: { a: '13,5 V altında — emin misiniz?' } });
});
