/*
 * Pins down the rules and the Turkish texts of the template helpers without rendering anything.
 * Order templates are covered from the check of the typed fields through the item limit to the
 * summaries and hints, then the lines shown after applying one, and last how a ready answer is
 * joined to a text.
 */
import { expect, test } from 'vitest';
import { AppliedTemplate } from '~/domain/entities/AppliedTemplate';
import { OrderTemplate } from '~/domain/entities/OrderTemplate';
import { appendTemplate } from './appendTemplate';
import { templateProblem, withNewItem } from './orderTemplateDraft';
import { itemSummary, templateHint, templateSummary } from './templateTexts';

/**
 * Spelled out here again, so that a changed limit or wording in the draft code fails the test.
 */
const HOURS = 'Tahmini süre 1 ile 720 saat arasında olmalı.';

// The first row breaks both rules and expects the message for the name, which is checked first.
// Empty hours are allowed, 1 and 720 are the outermost valid values, and fractions are refused
// with a comma as well as with a point.
test.each<[name: string, hours: string, problem: string | undefined]>([
  [' ', '0', 'Şablon adı yazın.'],
  ['Bakım', '', undefined],
  ['Bakım', ' 1 ', undefined],
  ['Bakım', '720', undefined],
  ['Bakım', '0', HOURS],
  ['Bakım', '721', HOURS],
  ['Bakım', '2,5', HOURS],
  ['Bakım', '2.5', HOURS],
  ['Bakım', 'iki', HOURS],
])('the name "%s" with the hours "%s"', (name, hours, problem) => {
  expect(templateProblem(name, hours)).toBe(problem);
});

test('a template has room for 20 items', () => {
  const add = (items: OrderTemplate['items']) => withNewItem(items, ' Balata ');
  // Starts from an empty list and adds 20 times; the callback takes only the list so far and
  // ignores the array's empty elements.
  const full = Array.from({ length: 20 }).reduce(add, []) as OrderTemplate['items'];
  expect(full).toHaveLength(20);
  expect(full[0]!.name).toBe('Balata');
  // Checks for the same array, not an equal one: a full list is handed back untouched.
  expect(add(full)).toBe(full);
  expect(withNewItem([], '  ')).toEqual([]);
});

test('what is no longer in the catalogue is named', () => {
  const items = [
    { name: 'Yağ', quantity: 1.5, work_catalog_item_id: 2 },
    { name: 'Polen', available: false },
  ];
  // The second item has no quantity, and its summary below still reads "Adet 1".
  const template = OrderTemplate.fromJson({ id: 1, trade_label: 'Mekanik', estimated_hours: 2, items });
  expect(templateSummary(template)).toBe('Mekanik · 2 saat · 2 kalem · 1 kalem katalogda yok');
  expect(template.items.map(itemSummary)).toEqual(['Adet 1,5 · katalogdan', 'Adet 1 · katalogda yok, eklenmez']);
  expect(templateHint(template)).toBe(
    'İş emri açılınca 1 kalem eklenir; fiyatlar iş kalemi fiyatlarınızdan gelir. Polen eklenemez: kalem artık katalogda yok.',
  );
});

test.each([
  [
    { items_created: 3, skipped: [{ reason: 'yok' }] },
    ['Bakım şablonundan 3 kalem eklendi.', 'Bir kalem eklenemedi: yok.'],
  ],
  [{ skipped: [{ name: 'Polen', reason: 'yok' }] }, ['Polen eklenemedi: yok.']],
  [{}, ['Bakım şablonu uygulandı.']],
])('a template that came to %j', (applied, lines) => {
  // The same name goes into each row, so a row holds only what differs; the last one covers a
  // reply without counts.
  expect(AppliedTemplate.lines(AppliedTemplate.fromJson({ id: 1, name: 'Bakım', ...applied })!)).toEqual(lines);
});

test('a ready answer begins a line of its own', () => {
  expect(appendTemplate('Merhaba \n\n', 'Yine bekleriz.')).toBe('Merhaba\nYine bekleriz.');
  // A text of nothing but blanks counts as empty, so no line break is put in front.
  expect(appendTemplate(' \n', 'Yine bekleriz.')).toBe('Yine bekleriz.');
});
