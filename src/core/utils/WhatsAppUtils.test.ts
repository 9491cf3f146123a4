/*
 * Checks that differently typed phone numbers end as the same digits with country code, and that a
 * chat link carries message and recipient.
 */
import { expect, test } from 'vitest';
import { WhatsAppUtils } from './WhatsAppUtils';

test.each([
  ['0532 123 45 67', '905321234567'],
  ['+90 (532) 123 45 67', '905321234567'],
  ['532 123 45 67', '905321234567'],
  ['0090 532 123 45 67', '905321234567'],
  ['+90 (0) 532 123 45 67', '905321234567'],
  ['\u202a+49 (0) 151 2345678\u202c', '491512345678'],
  ['0049 151 2345678', '491512345678'],
])('%s is %s', (phone, expected) => {
  expect(WhatsAppUtils.waPhone(phone)).toBe(expected);
});

test('a message arrives whole, and without a number the user picks the chat', () => {
  const message = 'Aracınız hazır & yıkandı.\nBekleriz #1?';
  const link = new URL(WhatsAppUtils.waUri(message, { phone: '0532 123 45 67' }));
  // A bare & or # would cut the text short, so the parsed link must give back the whole message
  // and an empty hash.
  expect([link.pathname, link.searchParams.get('text'), link.hash]).toEqual(['/905321234567', message, '']);
  for (const phone of [undefined, '  ', '-']) {
    expect(new URL(WhatsAppUtils.waUri(message, { phone })).pathname).toBe('/');
  }
});
