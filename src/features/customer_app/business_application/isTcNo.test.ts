import { expect, test } from 'vitest';
import { isTcNo } from './isTcNo';

test.each([
  ['10000000146', true],
  [' 100 000 001 46 ', true],
  // Seven times the odd digits is less than the even ones.
  ['19090909018', true],
  ['10000000156', false],
  ['10000000147', false],
  ['01000000046', false],
  ['1000000014', false],
])('"%s" as a national identity number: %s', (text, good) => expect(isTcNo(text)).toBe(good));
