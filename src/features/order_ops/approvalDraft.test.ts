/*
 * Checks which typed rows become items for the customer, which are skipped or refused, and how the
 * running total treats unreadable input.
 */
import { expect, test } from 'vitest';
import { approvalItems, typedTotal } from './approvalDraft';

const INCOMPLETE = 'Her kalem için ad ve geçerli bir tutar girin.';

test.each<[[name: string, amount: string][], unknown]>([
  [
    [
      [' Keçe ', '1.250,50'],
      ['', ''],
      ['Conta', '80'],
    ],
    [
      { name: 'Keçe', amount: 1250.5 },
      { name: 'Conta', amount: 80 },
    ],
  ],
  [[['Keçe', '']], INCOMPLETE],
  [[['Keçe', '0']], INCOMPLETE],
  [[['', '80']], INCOMPLETE],
  [
    [
      ['Keçe', '80'],
      ['', 'yüz'],
    ],
    INCOMPLETE,
  ],
  [[['  ', '']], 'En az bir iş kalemi girin.'],
])('%j is asked for as %j', (rows, expected) => {
  // Wrapped in a function, so that toThrow can catch the error.
  const read = () => approvalItems(rows.map(([name, amount]) => ({ name, amount })));
  if (typeof expected === 'string') expect(read).toThrow(expected);
  else expect(read()).toEqual(expected);
});

test('the total counts what can be read, to the kuruş and within bounds', () => {
  // Plain addition would give 0.30000000000000004. The other three count as zero.
  expect(typedTotal(['0,1', '0,2', 'x', '-5', ''])).toBe(0.3);
  // Two billion is cut to the upper bound.
  expect(typedTotal(['2.000.000.000'])).toBe(1_000_000_000);
});
