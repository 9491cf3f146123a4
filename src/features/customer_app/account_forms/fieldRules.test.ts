/*
 * Runs the form rules over tables of typed texts. A rule answers undefined for a good text, so the
 * address and phone tests compare with that, while the password test expects the exact words.
 */
import { expect, test } from 'vitest';
import { customerPhoneError } from '../settings/customerPhoneError';
import { emailError, passwordError } from './fieldRules';

test.each([
  [' zeynep@example.com ', true],
  ['zeynep@example', false],
  ['zey nep@example.com', false],
])('"%s" as an address: %s', (text, good) => {
  expect(emailError(text) === undefined).toBe(good);
});

// The limits are inclusive: 71 letters and a digit make 72 characters and pass, one more fails.
// Turkish letters count as letters.
test.each([
  ['abc1234', 'Şifre en az 8 karakter olmalı.'],
  ['abcdefgh', 'Şifrede en az bir harf ve bir rakam olmalı.'],
  ['12345678', 'Şifrede en az bir harf ve bir rakam olmalı.'],
  ['ğüşıç123', undefined],
  [`${'a'.repeat(71)}1`, undefined],
  [`${'a'.repeat(72)}1`, 'Şifre en çok 72 karakter olabilir.'],
])('"%s" as a new password: %s', (text, error) => {
  expect(passwordError(text)).toBe(error);
});

// Empty passes here; BookingDraft.checkPhone asks for a number itself.
test.each([
  ['', true],
  ['+90 (532) 111-2233', true],
  ['123456', false],
  ['0532 111 22 3x', false],
  ['1'.repeat(21), false],
])('"%s" as a phone number: %s', (text, good) => {
  expect(customerPhoneError(text) === undefined).toBe(good);
});
