/*
 * Checks the compact form of plates, the Turkish pattern, the grouping for display and the lookup
 * of country codes.
 */
import { expect, test } from 'vitest';
import { PlateCountries } from './PlateCountries';
import { PlateFormatter } from './PlateFormatter';

/**
 * Taking the methods off the object works because they call each other through `PlateFormatter`,
 * not `this`.
 */
const { normalize, isValid, display, displayFor, isPlausible } = PlateFormatter;

test('plates are compared without blanks, marks and Turkish letters', () => {
  // The dotless "ı" becomes "I", but "ş" has no plain counterpart here and is dropped.
  expect([' 34 abc 123 ', '06-ışk-01', ' - ', '34 İi 1'].map(normalize)).toEqual(['34ABC123', '06IK01', '', '34II1']);
});

test('a Turkish plate has a province from 1 to 81, up to three letters and up to five digits', () => {
  expect(['34 ABC 123', '01 A 1', '81 ABC 12345'].map(isValid)).toEqual([true, true, true]);
  expect(['00 A 1234', '82 A 1', '34 ABCD 12', '34 AB 123456'].map(isValid)).toEqual([false, false, false, false]);
});

test('plates are shown in groups; a foreign one keeps its own', () => {
  // Grouping needs only the pattern, not an existing province, so 99 is still split.
  expect(['34abc123', '99 xy 1', '340A1', 'WX 1234 AB'].map(display)).toEqual([
    '34 ABC 123',
    '99 XY 1',
    '340A1',
    'WX1234AB',
  ]);
  // A given country keeps even a Turkish-looking plate ungrouped; an empty one counts as none.
  expect([
    displayFor('34 abc 123'),
    displayFor('B-MW · 1234', 'D'),
    displayFor('34ABC123', 'D'),
    displayFor('WX 12-AB', ''),
  ]).toEqual(['34 ABC 123', 'B MW 1234', '34ABC123', 'WX 12 AB']);
  // The compact lengths are 3, 4 and 13, against limits of 4 and 12.
  expect(['ABC', 'AB 12', '34 ABC 1234 5678'].map(isPlausible)).toEqual([false, true, false]);
});

test('a country is known by its band and by its common spellings', () => {
  expect([' de ', 'tr', 'ru', 'BIH', 'USA', 'DEUT', ''].map(PlateCountries.normalizeCode)).toEqual([
    'D',
    'TR',
    'RUS',
    'BIH',
    undefined,
    undefined,
    undefined,
  ]);
});
