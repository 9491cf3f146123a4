/*
 * Checks what a saved form sends, using the real "mekanik_bakim" form, so a change to its fields
 * can change these results. The cases cover hidden answers, sharing and unknown codes.
 */
import { expect, test } from 'vitest';
import { buildPayload } from './buildPayload';
import { checkValues } from './checkValues';
import { resolveOpenForms } from './resolveOpenForms';

const open = { tradeKey: 'mekanik', formCode: 'mekanik_bakim', version: 1, hints: [], prefill: {} };
const { def } = resolveOpenForms([open])[0]!;
const oil = { km: 90_000, yag_degisti: true, yag_litre: 4.2, yag_spec: ' ' };

test('what is hidden is neither asked for nor sent', () => {
  expect(checkValues(def, oil).errors).toEqual({ yag_viskozite: 'Zorunlu alan.' });
  // The litres stay among the answers but are hidden now, so they drop out of both values and
  // shares.
  const withoutOil = { ...oil, yag_degisti: false };
  expect(checkValues(def, withoutOil).errors).toEqual({});
  expect(buildPayload(def, withoutOil, new Set(['yag_litre', 'km']))).toEqual({
    values: { km: 90_000, yag_degisti: false },
    share: ['km'],
  });
});

test('the customer sees what was ticked, is answered and may be shown', () => {
  const answers = { ...oil, gosterge_foto: [7] };
  const ticked = new Set(['yag_litre', 'gosterge_foto', 'yag_spec', 'km']);
  // The photo is answered but may not be shown, and the blank `yag_spec` counts as unanswered. The
  // rest keep the order of ticking.
  expect(buildPayload(def, answers, ticked).share).toEqual(['yag_litre', 'km']);
});

test('answers to fields that only a newer app knows go back as they came', () => {
  // `silecek` and `lamba` are not in the form, so they skip the check for empty values, and
  // `silecek` may be shared.
  const answers = { km: 1, silecek: false, lamba: { text: '', image: 3 } };
  expect(buildPayload(def, answers, new Set(['silecek']))).toEqual({ values: answers, share: ['silecek'] });
});
