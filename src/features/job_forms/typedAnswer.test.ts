/*
 * Checks how text typed into a number field is read, by the field's type and unit: "12.500" is
 * 12.5 in litres but 12500 in tl.
 */
import { expect, test } from 'vitest';
import { JobFormFieldDef } from './JobFormFieldDef';
import { typedAnswer } from './typedAnswer';

// What is no plain number comes back as typed, even "1e999" and "0x10", which Number() would turn
// into Infinity and 16. Blank text gives undefined, not an empty string.
test.each([
  ['number', 'litre', ' 12,5 ', 12.5],
  ['number', 'litre', '12.500', 12.5],
  ['number', 'tl', '12.500', 12_500],
  ['integer', 'km', '125.000', 125_000],
  ['integer', 'km', '12,5', 12.5],
  ['number', 'celsius', '-18', -18],
  ['number', 'volt', '12,', 12],
  ['number', 'volt', '12 volt', '12 volt'],
  ['number', 'volt', '1e999', '1e999'],
  ['number', 'volt', '0x10', '0x10'],
  ['number', 'volt', '  ', undefined],
])('in a field of type %s and unit %s, "%s" is %s', (type, unit, typed, answer) => {
  expect(typedAnswer(JobFormFieldDef.fromMap({ type, unit }), typed)).toBe(answer);
});
