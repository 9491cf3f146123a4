/*
 * Checks the order in which the register puts customers and what its search finds. `register`
 * builds customers from short tuples: one test looks at the order alone, the other runs a table of
 * texts against three shared people.
 */
import { expect, test } from 'vitest';
import { Customer } from '~/domain/entities/Customer';
import { customerRegister } from './customerRegister';
import { initialLetter } from './initials';

const register = (...people: [name: string, phone?: string, secondary?: string][]) =>
  customerRegister(
    people.map(([full_name, phone, secondary_phone]) => Customer.fromJson({ full_name, phone, secondary_phone })),
  );

test('names stand in the order of their character codes, whatever their case', () => {
  const names = register(['ömer'], ['Zeki'], ['İsmail'], ['ahmet'], ['Irmak'], ['ışık'], ['İbrahim']);
  // "Irmak" is compared as "irmak" and so falls between "ibrahim" and "ismail", while the dotless
  // "ı" has a higher code than "ö" and puts "ışık" last.
  expect(names('').map(({ fullName }) => `${initialLetter(fullName)} ${fullName}`)).toEqual([
    'A ahmet',
    'İ İbrahim',
    'I Irmak',
    'İ İsmail',
    'Z Zeki',
    'Ö ömer',
    'I ışık',
  ]);
});

const people = register(
  ['Ali Veli', '0532 111 22 33'],
  ['Kaliteli Oto', '0216 555 01 25', '0533 444 00 99'],
  ['İsmail Işık', '0544 900 00 00'],
);

// "+90 532" gives the digits 90532, which no number holds. The full number is cut to its last ten
// digits, 5321112233, and those are found.
test.each([
  ['', ['Ali Veli', 'İsmail Işık', 'Kaliteli Oto']],
  ['ali', ['Ali Veli', 'Kaliteli Oto']],
  ['ALI', ['Ali Veli', 'Kaliteli Oto']],
  ['ismail', ['İsmail Işık']],
  ['ışık', ['İsmail Işık']],
  ['ISMAIL  IŞIK', ['İsmail Işık']],
  ['isik', ['İsmail Işık']],
  ['Is\u0327ık', ['İsmail Işık']],
  ['\u202avelı\u202c', ['Ali Veli']],
  ['111 22', ['Ali Veli']],
  ['(0533) 444', ['Kaliteli Oto']],
  ['+90 532', []],
  ['+90 532 111 22 33', ['Ali Veli']],
  ['xyz', []],
])('searching for %o finds %o', (text, found) => {
  expect(people(text).map(({ fullName }) => fullName)).toEqual(found);
});
