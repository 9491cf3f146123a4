import { expect, test } from 'vitest';
import { dialablePhone } from './dialablePhone';

test.each([
  ['0532 111 22 33', '05321112233'],
  ['+90 (532) 111-22-33', '+905321112233'],
  ['+90 (0) 532 111 22 33', '+905321112233'],
  ['(0) 532 111 22 33', '05321112233'],
  ['+532 111 22', undefined],
  ['0532 *** ** 33 44 55 66', undefined],
  ['*100#1234567890', undefined],
  [undefined, undefined],
])('%s is dialled as %s', (phone, dialled) => expect(dialablePhone(phone)).toBe(dialled));
