/*
 * Tests the rules and texts around ordering an ad: extra districts, the picture, the earlier
 * price, the notice on a campaign to correct and the summary. The pictures are headers put
 * together byte by byte, just enough for `inspectCreative` to find a format and a size. Most tests
 * are tables that pair an input with the expected message, where undefined stands for no message.
 */
import { expect, test } from 'vitest';
import { BoostPackage } from '~/domain/entities/BoostPackage';
import { BusinessBoost } from '~/domain/entities/BusinessBoost';
import { campaignFixMessage, previousPriceError } from './campaignRules';
import { inspectCreative } from './inspectCreative';
import { extraDistrictChoices } from './purchaseExtras';
import { purchaseSummary } from './purchaseTexts';

// The workshop's own district is left out: 39 without one, 38 beside "kadıköy". Turkish casing
// matters, as "ISTANBUL" lowers to "ıstanbul" and matches nothing, while " İSTANBUL " is trimmed
// and found.
test.each([
  ['istanbul', 'kadıköy', 38],
  ['ISTANBUL', 'Kadıköy', 0],
  [' İSTANBUL ', '', 39],
  ['Londra', '', 0],
  ['', '', 0],
])('"%s" offers a workshop in "%s" %i more districts', (city, own, count) => {
  const choices = extraDistrictChoices(city, own);
  expect(choices).toHaveLength(count);
  if (own) expect(choices).not.toContain('Kadıköy');
});

/**
 * Each character of a string becomes one byte, so the strings must stay within codes up to 255.
 */
const bytes = (...parts: (string | number[])[]) =>
  Uint8Array.from(parts.flatMap((part) => (typeof part === 'string' ? [...part].map((c) => c.charCodeAt(0)) : part)));
/**
 * High byte first, as JPEG and PNG store numbers: 1910 gives 7 and 118.
 */
const u16 = (n: number) => [n >> 8, n & 0xff];
/**
 * Low byte first, as WebP stores them: 319 gives 63, 1, 0.
 */
const u24 = (n: number) => [n & 0xff, (n >> 8) & 0xff, n >> 16];
const REST = Array<number>(30).fill(0);

/**
 * The size comes only after two other segments, which have to be skipped by their lengths. A
 * length counts its own two bytes: 40 covers 38 of text, and 4 covers two zeros. The doubled 0xff
 * before the last marker is padding that a reader must pass over, and the height stands before the
 * width.
 */
const jpeg = (width: number, height: number) =>
  bytes(
    [0xff, 0xd8, 0xff, 0xe1, ...u16(40)],
    'Exif'.padEnd(38),
    [0xff, 0xc4, ...u16(4), 0, 0],
    [0xff, 0xff, 0xc2],
    [...[...u16(17), 8, ...u16(height), ...u16(width)], ...REST],
  );
/**
 * Width and height take four bytes each, hence two zeros before each `u16`.
 */
const png = (width: number, height: number) =>
  bytes([0x89], 'PNG\r\n\x1a\n', [0, 0, 0, 13], 'IHDR', [0, 0, ...u16(width), 0, 0, ...u16(height)], REST);
/**
 * The format stores each side less one, so a width of 320 is written as 319.
 */
const webp = (width: number, height: number) =>
  bytes('RIFF....WEBPVP8X', [10, 0, 0, 0, 0, 0, 0, 0], u24(width - 1), u24(height - 1), REST);

const SHAPE = /^Oran 4:5 – 1\.91:1 dışında/;
const FORMAT = /^Yalnız JPG, PNG ya da WEBP/;

// Both ends of the ratio are allowed: 1910 by 1000 is exactly 1.91, and 800 by 1000 exactly 4:5. A
// ratio outside them only warns, whereas a small size is an error. The broken JPEG stops inside
// its first segment, before any size. Exactly 8 MB passes the size limit and fails on format; one
// byte more fails on size.
test.each([
  ['a JPEG', jpeg(1910, 1000), undefined, undefined],
  ['a wide JPEG', jpeg(2000, 1000), undefined, SHAPE],
  ['a PNG of 4:5', png(800, 1000), undefined, undefined],
  ['a narrow WebP', webp(320, 1000), undefined, SHAPE],
  ['a small WebP', webp(300, 300), /^Görsel çok küçük/, undefined],
  ['a JPEG that breaks off', jpeg(1000, 1000).subarray(0, 20), /^Görsel okunamadı/, undefined],
  ['a GIF', bytes('GIF89a', REST), FORMAT, undefined],
  ['nothing', bytes(), FORMAT, undefined],
  ['8 MB', new Uint8Array(8 * 1024 * 1024), FORMAT, undefined],
  ['more than 8 MB', new Uint8Array(8 * 1024 * 1024 + 1), /^Görsel en çok 8 MB/, undefined],
])('%s as the picture of an ad', (_, picture, error, warning) => {
  const check = inspectCreative(picture);
  // An undefined expectation is kept as it is, so the test also fails on an unexpected error or
  // warning.
  expect([check.error, check.warning]).toEqual([error, warning].map((words) => words && expect.stringMatching(words)));
});

// A discount in the texts makes the earlier price compulsory; otherwise it may stay empty. The
// point groups thousands, so "1.500" is accepted, while "0,50" is refused even without a discount.
test.each([
  ['', ['Bu hafta %20 indirim'], /^Metinde indirim iddiası var/],
  ['1.500', ['Bu hafta %20 indirim'], undefined],
  ['', ['Klima bakımı', 'Yerinde servis'], undefined],
  ['abc', ['Klima bakımı'], /^Geçerli bir fiyat/],
  ['0,50', ['Klima bakımı'], /^Geçerli bir fiyat/],
])('the earlier price "%s" beside %o', (price, texts, error) => {
  // Without an expected error the message has to be empty, which `/^$/` checks.
  expect(previousPriceError(price, texts) ?? '').toMatch(error ?? /^$/);
});

test('who corrects a campaign is told why', () => {
  const hidden = { moderation: { hidden: true, reason: 'Telefon var. ' } };
  const message = (campaign: object, source = 'dealer') =>
    campaignFixMessage(BusinessBoost.fromJson({ source, metadata: { campaign } }));
  // The removal is told even though the source is a dealer. The reason's trailing space is
  // trimmed, or there would be two before "Düzeltip".
  expect(message(hidden)).toContain('kaldırıldı. Gerekçe: Telefon var. Düzeltip');
  expect(message({})).toBe('Bu kampanyayı bayiniz tanımladı. Metin size ait değilse düzeltin.');
});

test('the summary names the price of the chosen weeks', () => {
  const offered = BoostPackage.fromJson({
    name: 'İlçende öne çık',
    points_price: 400,
    duration_days: 7,
    week_options: [{ weeks: 8, points_price: '2500' }],
  });
  const rows = (weeks: number, district?: string) =>
    purchaseSummary(offered, { packageCode: '', weeks, district }).map(({ value }) => value);
  // Eight weeks have their own option, so its 2500 replaces the base 400 and the period reads as 2
  // months. One week has none and falls back to the package's 7 days.
  expect(rows(8, ' Şişli ')).toEqual([
    'İlçende öne çık · Şişli',
    '2.500 puan (1 puan = 0,25 TL, KDV dahil)',
    '2 ay; onayla başlar, kendiliğinden yenilenmez.',
  ]);
  expect(rows(1)[2]).toBe('7 gün; onayla başlar, kendiliğinden yenilenmez.');
});
