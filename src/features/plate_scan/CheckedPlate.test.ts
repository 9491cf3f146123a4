/*
 * Exercises the life of a checked plate without any UI: a reading becomes a CheckedPlate, a
 * character is selected and settled or another plate is picked, and `accepted` turns the outcome
 * back into a result. Each step returns a new object, so the tests pass the plate from call to
 * call.
 */
import { expect, test } from 'vitest';
import type { PlateCandidate } from '~/core/plate/PlateCandidate';
import type { PlateScanResult } from '~/core/plate/PlateScanResult';
import { CheckedPlate } from './CheckedPlate';

/**
 * The defaults describe a reading without any doubt, so whatever a test sees in doubt comes from
 * its own changes.
 */
const read = (changes: Partial<PlateScanResult> = {}): CheckedPlate =>
  CheckedPlate.of({
    display: '34 ABC 123',
    foreign: false,
    confidence: 0.9,
    suspicious: new Set(),
    fixes: new Map(),
    incomplete: false,
    countryDoubt: false,
    candidates: [],
    candidateReason: 'uncertain',
    ...changes,
  });

const candidate = (display: string, more: Partial<PlateCandidate> = {}): PlateCandidate => ({
  plate: display.replaceAll(' ', ''),
  display,
  foreign: false,
  ...more,
});
/**
 * Four candidates, one more than is offered for an uncertain reading, so that the cut can be seen.
 */
const several = ['34 ABC 123', '34 ABC 128', '34 A8C 123', '06 XYZ 99'].map((display) => candidate(display));

test('one of two doubtful characters is corrected, the other stays in doubt', () => {
  // Positions skip the spaces: in 34A81234, position 3 is the 8 and position 5 is the 2. The R
  // from `fixes` has to come before the look-alikes of 8.
  let plate = read({ display: '34 A8 1234', suspicious: new Set([3, 5]), fixes: new Map([[3, 'R']]) });
  plate = CheckedPlate.select(plate, 3);
  expect(CheckedPlate.selectedCharacter(plate)).toBe('8');
  expect(CheckedPlate.alternatives(plate)).toEqual(['R', 'B']);
  plate = CheckedPlate.settle(plate, 'B');
  expect(plate.selected).toBeUndefined();
  expect(CheckedPlate.accepted(plate)).toMatchObject({ display: '34 AB 1234', suspicious: new Set([5]) });
});

// In 34AB8123 position 4 is the 8, and the new C lets the plate be grouped as 34 ABC 123. In the
// last row `undefined` triggers the default parameter, which puts the selected character back in
// its own place.
test.each([
  ['a Turkish plate is grouped anew', { display: '34AB 8123' }, 4, 'C', '34 ABC 123'],
  ['a foreign one keeps its groups', { display: 'AB 123 CD', foreign: true }, 4, '8', 'AB 128 CD'],
  ['"correct" keeps the character', {}, 0, undefined, '34 ABC 123'],
])('%s', (_, given, position, character, expected) => {
  const plate = CheckedPlate.select(read({ ...given, suspicious: new Set([position]) }), position);
  const settled = CheckedPlate.settle(plate, character);
  expect([settled.display, settled.suspicious.size]).toEqual([expected, 0]);
});

// A confidence of 0.75 is below the limit of 0.8. An incomplete reading has its own note but does
// not ask for review by itself. In the last row, picking raises the confidence from 0.5 to 1 and
// ends the choice, although the candidates are still in the result.
test.each([
  [read(), false, 'Karakterler kareler boyunca tutarlı okundu.'],
  [read({ confidence: 0.75 }), true, 'Bazı karakterlerden emin değilim'],
  [read({ suspicious: new Set([1]) }), true, 'Bazı karakterlerden emin değilim'],
  [read({ incomplete: true }), false, 'Plaka eksik okunmuş olabilir'],
  [read({ candidates: several }), true, 'Doğru plakaya dokunun'],
  [
    CheckedPlate.pick(read({ candidates: several, confidence: 0.5 }), several[1]!),
    false,
    'Karakterler kareler boyunca',
  ],
])('%# what is in doubt is said', (plate, needsReview, note) => {
  expect([CheckedPlate.needsReview(plate), CheckedPlate.note(plate)]).toEqual([
    needsReview,
    expect.stringContaining(note),
  ]);
});

test('registered plates come first, and are not offered twice', () => {
  const registered = ['34A8C123', '34ABC129', '34ABD123', '34ABE123'];
  const suggestions = registered.map((plate) => ({ plate, display: plate }));
  const plates = (from: readonly { plate: string }[]) => from.map(({ plate }) => plate);
  const uncertain = read({ candidates: several });
  // 34A8C123 moves to the front, the others keep their order, and the cut to three drops 06XYZ99.
  expect(plates(CheckedPlate.candidates(uncertain, new Set(registered)))).toEqual(['34A8C123', '34ABC123', '34ABC128']);
  // 34A8C123 is left out as it is already a candidate; of the remaining three, two are offered.
  expect(plates(CheckedPlate.suggestions(uncertain, suggestions))).toEqual(['34ABC129', '34ABD123']);
  const photo = read({ candidates: several, candidateReason: 'multiplePlates' });
  expect(CheckedPlate.candidates(photo, new Set())).toHaveLength(4);
});

// A candidate's own `foreign` flag decides, so D in the last row is dropped from a plate that
// isn't foreign. A suggestion has no flag: it is foreign if it has a country or doesn't look
// Turkish.
test.each([
  [{ plate: '34ABC129', display: '34 ABC 129' }, false, undefined],
  [{ plate: 'AB123CD', display: 'AB 123 CD' }, true, undefined],
  [{ plate: 'AB123CD', display: 'AB 123 CD', country: 'F' }, true, 'F'],
  [candidate('34 ABC 128', { country: 'D' }), false, undefined],
])('%# a chosen plate is handed on without doubts', (chosen, foreign, country) => {
  // The reading starts out as foreign, from BG and with a doubt, so anything carried over from it
  // would show.
  const plate = CheckedPlate.pick(read({ suspicious: new Set([1]), country: 'BG', foreign: true }), chosen);
  const { display } = chosen;
  expect(CheckedPlate.accepted(plate)).toMatchObject({
    display,
    foreign,
    country,
    confidence: 1,
    suspicious: new Set(),
  });
});

test('three characters are no plate', () => {
  expect(CheckedPlate.accepted(read({ display: '34 A' }))).toBeUndefined();
});
