/*
 * Checks how complaint suggestions are gathered, ranked and added to a typed text: `frequent`
 * digests the workshop's recent orders, and `build` puts the vehicle's own complaints before them.
 */
import { expect, test } from 'vitest';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { ComplaintSuggestions } from './ComplaintSuggestions';

/**
 * Each complaint is a day later than the one before, so the last argument is the latest.
 */
const orders = (...complaints: (string | null)[]) =>
  complaints.map((customer_complaint, i) =>
    ServiceOrder.fromJson({ customer_complaint, intake_at: `2025-03-${10 + i}T09:00:00Z` }),
  );

test("the vehicle's latest complaints come first, then what the workshop hears more than once", async () => {
  const ofVehicle = orders('Klima', 'Fren  sesi', 'fren sesi', 'Yağ yakıyor');
  const recent = orders(
    'Akü',
    'marş',
    'Lastik',
    'Marş',
    'FREN SESİ',
    'lastik ',
    'Lastik',
    'Fren sesi',
    'fren sesi',
    null,
  );
  // 'Lastik' is heard three times and precedes 'marş' with two, whatever the case or spacing;
  // 'Akü', heard once, is left out.
  expect(ComplaintSuggestions.build(await ComplaintSuggestions.frequent(recent), ofVehicle)).toEqual([
    'Yağ yakıyor',
    'fren sesi',
    'Lastik',
    'marş',
  ]);
});

test('there are four at most, none longer than 40 letters', async () => {
  const [fits, tooLong] = ['a'.repeat(40), 'b'.repeat(41)];
  // With equal counts the order is alphabetical, so 'Kaput' would be fifth and drops out.
  const twice = [fits, tooLong, 'Kaput', 'Far', 'Cam', 'Ayna'].flatMap((complaint) => [complaint, complaint]);
  expect(ComplaintSuggestions.build(await ComplaintSuggestions.frequent(orders(...twice)), [])).toEqual([
    fits,
    'Ayna',
    'Cam',
    'Far',
  ]);
});

test.each([
  ['  ', 'Yağ', 'Yağ'],
  ['Fren ', 'Yağ', 'Fren, Yağ'],
  [' FREN sesi var', 'Fren Sesi', 'FREN sesi var'],
])('"%s" with "%s" added', (typed, suggestion, expected) => {
  expect(ComplaintSuggestions.apply(typed, suggestion)).toBe(expected);
});
