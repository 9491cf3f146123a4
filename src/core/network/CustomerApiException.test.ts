/*
 * Checks how a status and a reply body become a sentence for the customer, and which flags and
 * pending texts follow from them.
 */
import { expect, test } from 'vitest';
import { CustomerApiException } from './CustomerApiException';

const FAILED = 'İşlem tamamlanamadı. Lütfen tekrar dene.';

// A code is decided on first: with it "Not found" is kept, and a blank message gives the general
// sentence even though a field error is there. Without one, a field error wins over the message,
// and framework phrases are dropped in any case of letters.
test.each<[number, unknown, string]>([
  [413, '<html>', 'Dosya çok büyük. Daha küçük bir dosyayla tekrar dene.'],
  [502, '<html>', 'Sunucuda geçici bir hata var. Birkaç dakika sonra tekrar dene.'],
  [503, { message: 'Bakımdayız.' }, 'Sunucuda geçici bir hata var. Birkaç dakika sonra tekrar dene.'],
  [404, { message: 'Route NOT FOUND' }, FAILED],
  [404, { message: 'Not found', code: 'x' }, 'Not found'],
  [429, { message: 'Too Many Attempts.' }, FAILED],
  [422, { message: 'x', errors: { email: ['Adres yanlış.', 'y'] } }, 'Adres yanlış.'],
  [409, { message: ' ', code: 'x', errors: { email: 'Adres yanlış.' } }, FAILED],
  [409, { message: 'Randevu dolu.' }, 'Randevu dolu.'],
])('a %i with %j', (status, body, message) => {
  expect(CustomerApiException.fromBody(status, body).message).toBe(message);
});

test('what has to be accepted first, and what ends the session', () => {
  // Both objects with a key and plain texts count; the number is dropped.
  const pending = [{ key: 'terms' }, 'customer_privacy_notice', 3];
  expect(CustomerApiException.fromBody(428, { data: { pending } }).pending).toEqual([
    'terms',
    'customer_privacy_notice',
  ]);
  // A list at the top of the body wins over the one in `data`.
  expect(CustomerApiException.fromBody(422, { pending: ['a'], data: { pending } }).pending).toEqual(['a']);
  const flags = ({ needsLegal, unverified, sessionClosed }: CustomerApiException) => [
    needsLegal,
    unverified,
    sessionClosed,
  ];
  // The status alone is enough here, as the body is null.
  expect(flags(CustomerApiException.fromBody(401, null))).toEqual([false, false, true]);
  expect(flags(CustomerApiException.fromBody(428, null))).toEqual([true, false, false]);
  expect(flags(CustomerApiException.fromBody(403, { code: 'email_unverified' }))).toEqual([false, true, false]);
});
