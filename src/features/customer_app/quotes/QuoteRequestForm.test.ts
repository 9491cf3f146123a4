/*
 * Checks how a registry file becomes forms, which answers are sent and which number is refused
 * first. Small forms made by hand go through the same parser as the real file, so a test of
 * `payload` or `problem` also depends on what the parser keeps. The last test reads the registry
 * in `public` itself and holds its content to the rules that the form needs.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { parseQuoteRequestForms, QuoteRequestForm } from './QuoteRequestForm';

const formOf = (...fields: object[]) =>
  parseQuoteRequestForms(JSON.stringify({ trades: [{ key: 'lastik', request_form: { fields } }] })).get('lastik')!;

test('of the registry it reads what it can', () => {
  // The first entry falls out for its key, the second for its form. Both `lastik` entries can be
  // read, and the later one replaces the earlier in the map, so `eski` is gone.
  const trades = [
    { key: 12, request_form: {} },
    { key: 'klima', request_form: 'yok' },
    { key: 'lastik', request_form: { fields: [{ code: 'eski', type: 'text' }] } },
    {
      key: 'lastik',
      request_form: {
        fields: [{ code: 'a', type: 'text' }, 'b', { code: 'c', type: 'photo' }, { code: 'd', type: 'select' }],
        photo_guide: ['Dişler', 3, 'Yanak'],
      },
    },
  ];
  const forms = parseQuoteRequestForms(JSON.stringify({ trades }));
  expect([...forms.keys()]).toEqual(['lastik']);
  expect(forms.get('lastik')).toMatchObject({
    fields: [{ code: 'a' }, { code: 'd' }],
    photoGuide: ['Dişler', 'Yanak'],
  });
  // Valid JSON of the wrong shape gives an empty map; only text that is no JSON throws.
  expect(['[]', '{"trades":{}}'].map((file) => parseQuoteRequestForms(file).size)).toEqual([0, 0]);
  expect(() => parseQuoteRequestForms('<html>')).toThrow();
});

test('only what is asked and answered is sent, numbers as numbers', () => {
  const form = formOf(
    { code: 'sigorta', type: 'boolean' },
    { code: 'sirket', type: 'text', visible_when: { field: 'sigorta', equals: true } },
    { code: 'neden', type: 'text', visible_when: { field: 'sirket', equals: null } },
    { code: 'km', type: 'integer' },
    { code: 'boy', type: 'number' },
    { code: 'yerler', type: 'multi_select' },
  );
  const answers = { sigorta: true, sirket: 'Güven', neden: 'x', km: ' 0012 ', boy: 7.5, yerler: [] };
  expect(QuoteRequestForm.payload(form, answers)).toEqual({ sigorta: true, sirket: 'Güven', km: 12, boy: 7.5 });
  // `sirket` is hidden now, yet its answer still counts for the condition of `neden`, which
  // therefore stays hidden. `abc` can't be read as a number and goes out as typed.
  expect(QuoteRequestForm.payload(form, { ...answers, sigorta: false, km: 'abc' })).toEqual({ km: 'abc', boy: 7.5 });
  expect(QuoteRequestForm.payload(form, { neden: 'x' })).toEqual({ neden: 'x' });
});

// Bounds belong to the range: 0 and 1 pass. In the second row both answers are wrong, and the
// first field is reported. A blank answer is no mistake, and a field with only a minimum gets the
// sentence without a range.
test.each([
  [{ km: '0', adet: '1' }, undefined],
  [{ km: '1000000', adet: '0' }, 'Kilometre 0 ile 999999 arasında olmalı.'],
  [{ km: ' ', adet: '0' }, 'Adet sayı olmalı.'],
  [{ adet: 'abc' }, 'Adet sayı olmalı.'],
])('what is wrong with %j', (answers, problem) => {
  const form = formOf(
    { code: 'km', label: 'Kilometre', type: 'integer', unit: 'km', min: 0, max: 999_999 },
    { code: 'adet', label: 'Adet', type: 'integer', min: 1 },
  );
  expect(QuoteRequestForm.problem(form, answers)).toBe(problem);
});

test('every question that comes with the app can be asked, and every condition can be met', () => {
  const file = readFileSync('public/assets/registry/trades.registry.json', 'utf8');
  const forms = [...parseQuoteRequestForms(file).values()];
  expect(forms.length).toBeGreaterThan(0);
  for (const { fields } of forms) {
    const codes = fields.map(({ code }) => code);
    // Answers are kept by code, so two questions with one code would share an answer.
    expect(new Set(codes).size).toBe(codes.length);
    for (const { code, label, type, options, visibleWhen } of fields) {
      expect([code, label].every(Boolean)).toBe(true);
      expect(options.length > 0).toBe(type === 'select' || type === 'multi_select');
      if (!visibleWhen) continue;
      const asked = fields.find((field) => field.code === visibleWhen.field);
      // A condition has to point to a tick box, met by `true`, or to a question with options. For
      // a text field the list is empty and the test fails.
      const answers = asked?.type === 'boolean' ? [true] : asked?.options.map(({ value }) => value);
      expect(answers).toContain(visibleWhen.equals);
    }
  }
});
