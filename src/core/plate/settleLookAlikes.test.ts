/*
 * Checks how letters and digits that look alike are settled, first with certainties for single
 * characters and then with text alone. Lines that hold no plate have to come back unchanged, so
 * numbers, badges and words stand among the cases.
 */
import { expect, test } from 'vitest';
import { settleLookAlikes } from './settleLookAlikes';

const box = { left: 0, top: 0, right: 100, bottom: 20 };

/**
 * A doubt applies to each occurrence of its character; one without an entry is certain at 0.9.
 */
const signsOf = (text: string, doubts: Record<string, Record<string, number>> = {}) =>
  Array.from(text, (character) => ({
    character,
    certainties: new Map(Object.entries({ [character]: 0.9, ...doubts[character] })),
  }));

// Zero and O count as at least 0.04 likely to be confused, whatever the recogniser says. So in
// "55A0T896" the O (0.04) beats reading T as 7 (0.01), though 55A07896 would be a valid plate too.
test.each([
  ['a zero among letters is an O', '34 B0M 34', { '0': { O: 0.002 } }, '34 BOM 34'],
  ['also where it would make another plate with one letter', '55A0T896', { T: { '7': 0.01 } }, '55AOT896'],
  ['a single letter among digits stays', '06D5544', { D: { '0': 0.3 } }, '06D5544'],
  ['so it does on foreign plates', '4B2 1875', { B: { '8': 0.3 } }, '4B2 1875'],
  ['a foreign plate ends in two letters', 'LM-298A1', { '1': { I: 0.1 } }, 'LM-298AI'],
  ['the band beside a foreign plate is no letter', 'HRK·708A1', { '1': { I: 0.1 } }, 'RK-708AI'],
  ['the sticker on one is no digit', '3B289485', {}, '3B2-9485'],
  ['a form is no reason to guess at several characters', 'W·053011', { '1': { I: 0.1 } }, 'W·053011'],
  ['what is certain is left alone', '34A8C123', {}, '34A8C123'],
])('%s', (_, text, doubts: Record<string, Record<string, number>>, expected) => {
  expect(settleLookAlikes({ text, signs: signsOf(text, doubts), box })).toEqual({ text: expected, box });
});

test('small letters stand on no foreign plate, and are mostly a mistake on a Turkish one', () => {
  // The signs are in capitals while the text keeps its small letters, which rule out a foreign
  // plate but not a Turkish one.
  const settled = ['87874 km', 'i20 CDI', '34 aBc 123'].map(
    (text) => settleLookAlikes({ text, signs: signsOf(text.toUpperCase()), box }).text,
  );
  expect(settled).toEqual(['87874 km', 'i20 CDI', '34 ABC 123']);
});

test.each([
  ['06 0 1234', '06 O 1234'],
  ['0601234', '06 O 1234'],
  ['34 10 123', '34 IO 123'],
  ['34 A0 1234', '34 AO 1234'],
  ['34 B0M 34', '34 BOM 34'],
  // Numbers, badges and words are no plates.
  ['0212 555', '0212 555'],
  ['444 0 123', '444 0 123'],
  ['ODO 123.010', 'ODO 123.010'],
  ['1.6 TDI 110', '1.6 TDI 110'],
  ['320d', '320d'],
  ['i10', 'i10'],
])('a recogniser that tells no more than the text: "%s" is "%s"', (text, expected) => {
  const settled = settleLookAlikes({ text, box }).text;
  // Blanks are ignored because "0601234" comes back without any.
  expect(settled.replaceAll(' ', '')).toBe(expected.replaceAll(' ', ''));
});
