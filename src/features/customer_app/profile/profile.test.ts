/*
 * Pins down the small pure functions behind the profile: WhatsApp numbers, the closure notice, the
 * directions link, and the facts, address and price texts. Workshops are built from server-like
 * JSON through the entity, so its parsing is covered along the way.
 */
import { expect, test } from 'vitest';
import { DirectoryBusinessDetail } from '~/domain/entities/DirectoryBusinessDetail';
import { closureBandText } from './closureBandText';
import { directionsUri } from './directionsUri';
import { addressLines, facts, priceText } from './profileTexts';
import { whatsappNumber } from './whatsappNumber';

/**
 * Supplies the slug and name, so that a case names only the fields it is about.
 */
const detailOf = (json: object) => DirectoryBusinessDetail.fromJson({ slug: 'usta', name: 'Usta', ...json })!;

// Turkish numbers gain their country code whether typed with 0, without it or with +90. Foreign
// ones keep their own, and 5 digits are too few.
test.each([
  ['0532 123 45 67', '905321234567'],
  ['532 123 45 67', '905321234567'],
  ['+90 532 123 45 67', '905321234567'],
  ['12345', undefined],
  ['+49 30 1234567', '49301234567'],
  ['0049 30 1234567', '49301234567'],
])('WhatsApp reaches %s by %s', (typed, number) => expect(whatsappNumber(typed)).toBe(number));

// Today is 29 December in each case. The month is written once when both ends share it, and the
// years only when they differ.
test.each([
  ['2025-12-29', '2025-12-29', 'Bayram', 'Dükkân bugün kapalı (Bayram).'],
  ['2025-12-31', '2025-12-31', undefined, 'Dükkân 31 Aralık günü kapalı.'],
  ['2025-12-28', '2025-12-30', undefined, 'Dükkân 28-30 Aralık arasında kapalı.'],
  ['2026-01-30', '2026-02-02', undefined, 'Dükkân 30 Ocak-2 Şubat arasında kapalı.'],
  ['2025-12-30', '2026-01-02', undefined, 'Dükkân 30 Aralık 2025-2 Ocak 2026 arasında kapalı.'],
  ['2025-12-01', '2025-12-28', undefined, undefined],
])('closed from %s to %s, with "%s" as the reason', (startsOn, endsOn, label, text) => {
  // Past midnight in Istanbul, still the 28th in London.
  const now = Temporal.Instant.from('2025-12-28T21:30:00Z');
  const later = { startsOn: '2026-05-01', endsOn: '2026-05-01' };
  // A later closure is put in front, so taking simply the first range would fail. The case without
  // a text stands alone: it ended on the 28th, which is over in Istanbul.
  const ranges = text ? [later, { startsOn, endsOn, label }] : [{ startsOn, endsOn }];
  expect(closureBandText(ranges, now)).toBe(text);
});

test('the way leads to the place itself, else to the words for it, else there is none', () => {
  const town = { city: 'Ankara', district: 'Ostim' };
  const linkOf = (json: object) => directionsUri(detailOf({ ...town, ...json }))?.replace(/^https?:\/\/[^/]+/, '');
  expect(linkOf({ lat: 39.97, lng: 32, address: '1. Cadde' })).toBe('/maps/dir/?api=1&destination=39.97,32.0');
  // A latitude without a longitude is no place, so the link searches for the address instead.
  expect(linkOf({ lat: 39.97, address: '1. Cadde & 2' })).toBe(
    '/maps/search/?api=1&query=1.+Cadde+%26+2+Ostim%2C+Ankara',
  );
  expect(linkOf({ industrial_site: { name: 'Yeni Sanayi' } })).toContain('query=Yeni+Sanayi+Ostim');
  // City and district alone are too vague to lead anybody there.
  expect(linkOf({})).toBeUndefined();
});

test('a workshop tells what it has told, and only that', () => {
  expect(facts(detailOf({ years_open: 0 }))).toEqual([]);
  // "yakit-karti" and "iban" are unknown payment keys and show the fallback, with the Turkish
  // capital İ.
  const told = detailOf({
    years_open: 12,
    payment_methods: ['kart', 'yakit-karti', 'iban'],
    vehicle_types: ['agir_vasita'],
    phone_checked: true,
  });
  expect(facts(told)).toEqual([
    '12 yıllık dükkân',
    'Araç türleri: Ağır vasıta',
    'Ödeme: Kredi kartı, Yakit karti, İban',
    'Telefonu ekibimizce doğrulandı',
  ]);
  const inSite = {
    industrial_site: { name: 'Yeni Sanayi', block_label: 'C Blok' },
    address: '1. Cadde',
    city: 'Bursa',
  };
  // Within an industrial site the street address is left out.
  expect(addressLines(detailOf(inSite))).toEqual(['Yeni Sanayi, C Blok', 'Bursa']);
  expect(priceText({ service: 'Rot', fromTry: 1_850, toTry: 2_600.5 })).toBe('₺1.850 – ₺2.600,50');
  expect(priceText({ service: 'Rot', fromTry: 1_850 })).toBe("₺1.850'dan başlar");
});
