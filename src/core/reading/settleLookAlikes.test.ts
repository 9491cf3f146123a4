/*
 * Gives the chooser of spellings characters with made-up certainties and compares the text it
 * settles on.
 */
import { expect, test } from 'vitest';
import { settleLookAlikes } from './settleLookAlikes';

/** Characters as read, each with what else it may be: "34B0M34" with "0" that may be "O" at 3 %. */
const read = (text: string, doubts: Readonly<Record<string, Readonly<Record<string, number>>>> = {}) =>
  settleLookAlikes(
    [...text].map((character) => ({
      character,
      // 1e-5 is below the 0.001 an alternative needs, so only a case's own doubts compete with the
      // character read.
      certaintyOf: (other) => (other === character ? 0.9 : (doubts[character]?.[other] ?? 1e-5)),
    })),
  );

// In the second case O counts as 0.04, not 0.002, and so beats the 7 with its 0.01.
test.each([
  ['a zero among letters is an O', '34 B0M 34', { 0: { O: 0.002 } }, '34 BOM 34'],
  [
    'also where it would make another plate with one letter',
    '55A0T896',
    { 0: { O: 0.002 }, T: { 7: 0.01 } },
    '55AOT896',
  ],
  ['a single letter among digits stays', '06D5544', { D: { 0: 0.3 } }, '06D5544'],
  ['so it does on foreign plates', '4B2 1875', { B: { 8: 0.3 } }, '4B2 1875'],
  ['a foreign plate ends in two letters', 'LM-298A1', { 1: { I: 0.1 } }, 'LM-298AI'],
  ['what is certain is left alone', '34A8C123', {}, '34A8C123'],
])('%s', (_, text, doubts, expected) => {
  expect(read(text, doubts)).toBe(expected);
});
