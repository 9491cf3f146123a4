/*
 * Pins down how a plate is matched against near misses and which vehicle kinds the scanner
 * expects, all on plain strings without mocks.
 */
import { expect, test } from 'vitest';
import { PlateScanMode } from './PlateScanMode';
import { PlateSimilarity } from './PlateSimilarity';

const { closeMatches, searchKeys, withinOneEdit } = PlateSimilarity;

test('registered plates that differ by one character are found', () => {
  const registered = ['34ABC128', '34 abc 1234', '34ABC12', '06XYZ99', '34ABD124', '34 ABC 128'];
  // Both spellings of 34ABC128 become one compact entry, and 34ABD124 is out because two of its
  // characters differ.
  expect(closeMatches('34 ABC 123', registered)).toEqual(['34ABC128', '34ABC1234', '34ABC12']);
  expect(closeMatches('34 ABC 123', ['34ABC128', '34 ABC 123'])).toEqual([]);
  expect(closeMatches('ABC', ['ABC1', 'ABD'])).toEqual([]);
});

test.each([
  ['34ABC123', '34ABC123', true],
  ['34ABC123', '4ABC123', true],
  ['34ABC12', '34ABC123', true],
  ['34ABC123', '34AB123', true],
  ['34ABC123', '34ABX12', false],
  ['34ABC123', '43ABC123', false],
  ['34ABC123', '34ABC1', false],
])('%s and %s within one edit: %s', (a, b, expected) => {
  // Both orders are tried because the arguments are sorted by length inside, so the result must
  // not depend on which comes first.
  expect([withinOneEdit(a, b), withinOneEdit(b, a)]).toEqual([expected, expected]);
});

test('vehicles are searched for by the halves of the plate', () => {
  // Nine characters give halves of four, which leaves the middle "C" in neither; equal halves
  // collapse into one key.
  expect(['34 ABC 123', '34ABC1234', '34AB', '1111', 'ABC'].map(searchKeys)).toEqual([
    ['34AB', 'C123'],
    ['34AB', '1234'],
    ['34', 'AB'],
    ['11'],
    [],
  ]);
});

test('the scanner looks for the plates of the vehicles that the business works on', () => {
  const { resolve } = PlateScanMode;
  expect([
    resolve(['car', 'motorcycle']),
    resolve(['car', 'motorcycle'], 'car'),
    resolve(['truck', 'motorcycle'], 'bus'),
    resolve([], 'motorcycle'),
    resolve([]),
  ]).toEqual(['any', 'car', 'motorcycle', 'motorcycle', 'car']);
});
