/*
 * Checks that personal details in texts and nested data give way to fixed words, while lookalikes
 * stay untouched.
 */
import { expect, test } from 'vitest';
import { scrubSensitiveMap, scrubSensitiveText } from './scrubSensitive';

const token = 'aB3'.repeat(16);

// Near misses stand beside matches: 99 is no plate because the prefixes end at 81, and fourteen
// digits in a row are no phone number although one is inside them.
test.each([
  ['kime: ali.5321234567+x@mail.example.com.', 'kime: [e-posta].'],
  ['a@b.com_c@d.com', '[e-posta][e-posta]'],
  ['tel:0532 123 45 67', 'tel:[telefon]'],
  ['+90 (532) 123-45-67', '[telefon]'],
  ['5321234567', '[telefon]'],
  ['+491512345678', '[telefon]'],
  ['sipariş 95321234567890', 'sipariş 95321234567890'],
  ['34 ABC 123, 06a1234', '[plaka], [plaka]'],
  ['SQLSTATE[42S0222] 1234 ABC 12, 99 ABC 12', 'SQLSTATE[42S0222] 1234 ABC 12, 99 ABC 12'],
  ['/takip/x7Yz?dil=tr', '/takip/[token]?dil=tr'],
  ['/yorum/x7Yz /yorum/l/aydin-oto-7Kq2', '/yorum/[token] /yorum/l/[token]'],
  [
    'GET https://a.example/api/public/service-book-print/34ABC123/pdf',
    'GET https://a.example/api/public/service-book-print/[token]/pdf',
  ],
  [`https://a.example/qr#t=${token}`, 'https://a.example/qr#t=[token]'],
  ['/orders/12 açılamadı', '/orders/12 açılamadı'],
])('%s', (text, expected) => {
  const scrubbed = scrubSensitiveText(text);
  expect(scrubbed).toBe(expected);
  // Scrubbing twice must change nothing more, so the fixed words themselves must not match a
  // pattern.
  expect(scrubSensitiveText(scrubbed)).toBe(expected);
});

test('data is scrubbed at any depth; keys and other values stay', () => {
  expect(scrubSensitiveMap({ '34ABC123': [{ plate: '34ABC123', km: 5321234567 }, null, true] })).toEqual({
    '34ABC123': [{ plate: '[plaka]', km: 5321234567 }, null, true],
  });
});

// Each part starts or nearly completes a pattern, so backtracking over the long run would exceed
// the test's time limit.
test.each(['a', '@', '5', '+9', 'a@a.', '/pay/', '34A', '#t=', ' '])(
  'a long run of "%s" does not keep the phone busy',
  (part) => {
    expect(scrubSensitiveText(part.repeat(200_000))).not.toBe('');
  },
);
