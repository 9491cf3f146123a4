/*
 * Exercises the reading of plates from recognised lines at two levels: the search for Turkish
 * plates alone, then the full decision that weighs it against foreign and incomplete readings. Two
 * helpers flatten a result into a short string, so that each table row shows the input beside
 * everything said about it. The remaining tests compare objects, where line numbers or calls to
 * the caller's callback matter.
 */
import { expect, test } from 'vitest';
import { PlateTextExtractor } from './PlateTextExtractor';
import { bestTurkish } from './turkishPlate';

/** "34ABC123 3:8 incomplete": the plate, its corrected characters and doubts. */
function turkish(lines: string[], reversedPairs = false) {
  const match = bestTurkish(lines, { reversedPairs });
  if (!match) return 'none';
  const fixes = [...match.fixedFrom].map(([position, character]) => `${position}:${character}`);
  return [match.plate, ...fixes, match.incomplete && 'incomplete'].filter(Boolean).join(' ');
}

// At most two characters may be corrected: "O1 IL 0OO" would need three. Letters that are all made
// from digits don't count, so "34 5 5555" holds no plate. "06 B0L 34" can be B with 0134 or BOL
// with 34, one fix each and equally long; the shorter letter group is tried first and wins the
// tie.
test.each([
  ['34 ABC 123', '34ABC123'],
  ['34 abc 123', '34ABC123'],
  ['34 A8C 123', '34ABC123 3:8'],
  ['34 0BC 123', '34OBC123 2:0'],
  ['34 ABC 1A3', '34ABC143 6:A'],
  ['34 ABC 12O', '34ABC120 7:O'],
  ['O6 BOL 34', '06BOL34 0:O'],
  ['06 B0L 34', '06B0134 4:L'],
  ['34 ABC 123D', '34ABC1230 8:D'],
  ['34 AB 123C', '34AB123 incomplete'],
  ['34 AB 123 C', '34AB123'],
  ['3 4 ABC 123', '34ABC123'],
  ['X34ABC123', '34ABC123'],
  ['1234 34 ABC 123', 'none'],
  ['34 5 5555', 'none'],
  ['99 AB 123', 'none'],
  ['34ABC 123 45', 'none'],
  ['O1 IL 0OO', 'none'],
])('a Turkish plate in "%s": %s', (line, expected) => {
  expect(turkish([line])).toBe(expected);
});

test('a Turkish plate may stand on two or three lines, in either order when asked for', () => {
  expect(bestTurkish(['34 ABC', '123'])).toMatchObject({ plate: '34ABC123', lineIndices: [0, 1] });
  expect(bestTurkish(['06', 'BOL', '34'])).toMatchObject({ plate: '06BOL34', lineIndices: [0, 1, 2] });
  expect(turkish(['123', '34 ABC'])).toBe('none');
  // The pair is joined as "34 ABC 123", yet the indices stay in the order of the lines.
  expect(bestTurkish(['123', '34 ABC'], { reversedPairs: true })).toMatchObject({
    plate: '34ABC123',
    lineIndices: [0, 1],
  });
});

test('the number of digits has to suit the letters', () => {
  const { isTurkishPlate } = PlateTextExtractor;
  expect(['34ABC123', '34AB1234', '34A12345', '34ABC1234'].filter(isTurkishPlate)).toHaveLength(4);
  // One letter needs four or five digits, two need three or four, three need two to four, and
  // provinces end at 81. The text has to be compact already. An empty one fails at the province,
  // before its letter count is used as an index.
  expect(['34A123', '34AB12', '34ABC1', '82ABC123', '00ABC123', '34 ABC 123', ''].filter(isTurkishPlate)).toEqual([]);
});

/** "WX 12345, foreign, PL": the plate as shown, then what is said about it. */
function read(lines: string[], motorcycle = false) {
  const reading = PlateTextExtractor.read(lines, { motorcycle });
  if (!reading) return 'none';
  // Holds for every reading that the tables produce: the shown plate differs from the compact one
  // by blanks only.
  expect(reading.plate).toBe(reading.display.replaceAll(' ', ''));
  const { display, foreign, country, incomplete, countryDoubt, fixedFrom } = reading;
  const doubts = [incomplete && 'incomplete', countryDoubt && 'in doubt', fixedFrom.size && `${fixedFrom.size} fixes`];
  return [display, foreign && 'foreign', country, ...doubts].filter(Boolean).join(', ');
}

// "WX 12345" alone could be the end of a Turkish plate, so only a country code makes it foreign.
// In "D; B-MW 1234" the two lines join and D and B are read as 0 and 8, which gives 08 MW 1234
// with two fixes; a band of one letter is too weak to overrule that.
test.each([
  ['34 ABC 123', '34 ABC 123'],
  ['TR; 34 ABC 123', '34 ABC 123'],
  ['34 ABC 123; D', '34 ABC 123'],
  ['34 AB', '34 AB, incomplete'],
  ['ABC 123', 'ABC 123, incomplete'],
  ['34AB12', '34AB12, incomplete'],
  ['WX 12345', 'WX 12345, incomplete'],
  ['123; 34 ABC', '34 ABC, incomplete'],
  ['PL WX 12345', 'WX 12345, foreign, PL'],
  ['GB; AB12 CDE', 'AB12 CDE, foreign, GB'],
  ['AB12 CDE', 'AB12 CDE, foreign'],
  ['F; AB-123-CD', 'AB 123 CD, foreign, F'],
  ['UA; AA 1234 BB', 'AA 1234 BB, foreign, UA'],
  ['NL; AB-12-CD', 'AB 12 CD, foreign, NL'],
  ['B-MW 1234', 'B MW 1234, foreign'],
  ['0 34 ABC 123', '0 34 ABC 123, foreign'],
  ['3A ABC 123', '3A ABC 123, foreign'],
  // What may be Turkish as well: a strong band or hyphens speak against it, a weak band doesn't.
  ['BG; 34 ABC 123', '34 ABC 123, foreign, BG, in doubt'],
  ['34-ABC-123', '34 ABC 123, foreign, in doubt'],
  ['IR; 12 B 345 67', '12 B 34567'],
  ['D; B-MW 1234', '08 MW 1234, 2 fixes'],
  ['99 AB 123', 'none'],
  ['99-AB-123', '99 AB 123, foreign'],
  [' ; ', 'none'],
  ['Oto Yıkama 24', 'none'],
  ['SERVICE 24', 'none'],
  ['TEL: 0212 555 44 33', 'none'],
])('the plate in "%s": %s', (lines, expected) => {
  expect(read(lines.split('; '))).toBe(expected);
});

test("a motorcycle's plate is read from two lines in either order, a foreign one too", () => {
  expect(read(['123', '34 ABC'], true)).toBe('34 ABC 123');
  expect(read(['GB', 'AB12', 'CDE'], true)).toBe('AB12 CDE, foreign, GB');
});

test('lines are counted as the caller gave them', () => {
  const asked: unknown[] = [];
  const reading = PlateTextExtractor.read(['', 'AB12 CDE', ' ', 'GB'], {
    // `push` returns the new length, so this records the question and answers yes at once.
    bandBeside: (band, plate) => asked.push([band, plate]) > 0,
  });
  expect(reading).toMatchObject({ plate: 'AB12CDE', country: 'GB', lineIndices: [1] });
  // Blank lines are dropped before reading, then 0 and 1 are mapped back to 1 and 3. The band
  // comes after the plate here, which the default rule would not accept.
  expect(asked).toEqual([[3, [1]]]);
});

test('a doubtful character may be changed for those that look like it', () => {
  expect(['o', '0', 'b', '3'].map(PlateTextExtractor.alternativesFor)).toEqual([
    ['0', 'D', 'Q'],
    ['O', 'D', 'Q'],
    ['8'],
    [],
  ]);
});
