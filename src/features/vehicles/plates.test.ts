/*
 * Checks with vitest how a search text is shown and which typed texts confirm the deletion of a
 * vehicle: case, spaces and hyphens make no difference there, but a missing digit does.
 */
import { expect, test } from 'vitest';
import { plateOrWords } from './plateOrWords';
import { vehicleDeleteConfirmMatches } from './vehicleDeleteConfirmMatches';

test.each([
  ['34abc123', '34 ABC 123'],
  ['fiat', 'FIAT'],
  ['Şahin', 'Şahin'],
  ['Citroën', 'Citroën'],
  ['  ', '  '],
])('the search text %o is shown as %o', (text, shown) => {
  expect(plateOrWords(text)).toBe(shown);
});

test.each([
  ['34abc123', true],
  ['34-ABC-123', true],
  ['34 ABC 12', false],
  [' - ', false],
])('%o confirms that 34 ABC 123 may go: %s', (typed, matches) => {
  expect(vehicleDeleteConfirmMatches(typed, '34 ABC 123')).toBe(matches);
});
