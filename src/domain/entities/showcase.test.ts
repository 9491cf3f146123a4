/*
 * Checks how a workshop's public page is read and worded: profile, gallery, prices, founding year,
 * trust badges and membership of an industrial site. The cases feed partial or odd JSON to the
 * readers, then look at the record or at the Turkish text made from it. Some fields forgive bad
 * input and others throw, and the tests keep that difference. Cases about the founding year
 * replace the app's clock, while price freshness is given its time as an argument.
 */
import { expect, onTestFinished, test } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import {
  industrialSiteMembershipFromJson,
  industrialSiteOptionsFromJson,
  validateIndustrialSiteRequest,
} from './IndustrialSite';
import { MarketplaceProfile } from './MarketplaceProfile';
import { pricesFreshnessText } from './PriceBenchmarkKey';
import { ServicePrice } from './ServicePrice';
import {
  addressDetailLine,
  draftFoundingBadge,
  foundedYearError,
  foundingBadgeText,
} from './ShowcaseEstablishmentInput';
import { TrustBadgesCard, TrustSuspensionInfo, TrustVerifiedStatus } from './TrustBadgesCard';

/**
 * The clock is replaced at once, and what replace returns is run by Vitest when the test ends, so
 * this must be called inside a test. The instant is 00:30 on 1 January 2026 in Istanbul, though
 * still 2025 in UTC.
 */
const atNewYear = () => onTestFinished(AppClock.replace(() => Temporal.Instant.from('2025-12-31T21:30:00Z')));

test('what the server leaves out has its usual value; a flag that is none refuses the page', () => {
  const profile = MarketplaceProfile.fromJson({
    organic_score: '72',
    founded_year: -3,
    phone_public: 'x',
    photo_items: [{}],
  });
  expect(profile).toMatchObject({
    isPublished: false,
    organicScore: 72,
    photoItems: [],
    pricesConfirmedAtPresent: false,
  });
  // Undefined, not false: an unreadable phone_public stays distinct from a refusal.
  expect([profile.foundedYear, profile.phonePublic, profile.emergencyServiceAvailable]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
  // The key alone counts, even with null in it; the profile above, without the key, has false.
  expect(MarketplaceProfile.fromJson({ prices_confirmed_at: null }).pricesConfirmedAtPresent).toBe(true);
  // These two are strict: a wrong type throws instead of falling back to a default.
  expect(() => MarketplaceProfile.fromJson({ is_published: 'true' })).toThrow();
  expect(() => MarketplaceProfile.fromJson({ completeness: [] })).toThrow();
});

// A lock without a time gets the epoch as its time, so it still counts as locked. A review time
// implies a request for review unless review_requested says false.
test.each([
  [{ locked: true }, { moderationLockedAt: Temporal.Instant.fromEpochMilliseconds(0) }, false],
  [
    { locked: true, review_requested_at: '2025-03-14T10:00:00Z', reason: 'Fotoğraf' },
    { moderationReason: 'Fotoğraf' },
    true,
  ],
  [{ locked: true, review_requested: false, review_requested_at: '2025-03-14T10:00:00Z' }, {}, false],
])('moderation %j', (moderation, expected, isReviewRequested) => {
  const profile = MarketplaceProfile.fromJson({ moderation });
  expect(profile).toMatchObject(expected);
  expect(MarketplaceProfile.isReviewRequested(profile)).toBe(isReviewRequested);
});

test('a page that is not locked has no reason', () => {
  expect(MarketplaceProfile.fromJson({ moderation: { locked: false, reason: 'x' } }).moderationReason).toBeUndefined();
});

test('the gallery joins the pictures known by address with those known by record; only own ones become the cover', () => {
  // The marks go to 'b' and 'c' in that order; a mark left out makes is_cover undefined.
  const photos = (...marks: (boolean | undefined)[]) =>
    MarketplaceProfile.fromJson({
      photos: ['a', 'b'],
      photo_items: ['b', 'c'].map((url, i) => ({ id: i + 1, url, is_cover: marks[i] })),
    });
  // 'b' is known both ways and appears once, with the id from its record; 'a' has only an address
  // and so no id.
  expect(MarketplaceProfile.gallery(photos()).map(({ url, id }) => [url, id])).toEqual([
    ['a', undefined],
    ['b', '1'],
    ['c', '2'],
  ]);
  // Without marks the first record is the cover. With 'b' marked false and 'c' unmarked there is
  // none, and 'a' never steps in because it has no record.
  expect([photos(), photos(false, true), photos(false)].map(MarketplaceProfile.coverUrl)).toEqual([
    'b',
    'c',
    undefined,
  ]);
});

test('a price has no upper end that is not above the lower', () => {
  const price = ServicePrice.fromJson({ service: 'Yağ', from_try: 500, to_try: 500, benchmark_key: '' });
  // 400 lies below the lower end of 500, so null is sent. The empty benchmark key also becomes
  // null, and VAT counts as included when nothing was said.
  expect(ServicePrice.toJson({ ...price, toTry: 400 })).toEqual({
    service: 'Yağ',
    from_try: 500,
    to_try: null,
    vat_included: true,
    benchmark_key: null,
  });
});

test('the founding year follows the calendar in Istanbul', () => {
  atNewYear();
  const message = 'Kuruluş yılı 1900 ile 2026 arasında olmalı.';
  // Empty is allowed, and spaces around the year are ignored. 2027 is still ahead in Istanbul, and
  // a year needs exactly four digits, so '02015' fails despite its value.
  const errors = ['', ' 2026 ', '2027', '1899', '02015', '201'].map(foundedYearError);
  expect(errors).toEqual([undefined, undefined, message, message, message, message]);
  // The age is the difference of the years, 2026 - 2016 = 10; in the founding year itself it is
  // left out.
  expect([draftFoundingBadge('2026'), draftFoundingBadge('2016'), draftFoundingBadge('x')]).toEqual([
    'Kuruluş: 2026',
    'Kuruluş: 2016 · 10 yıllık işletme',
    undefined,
  ]);
  // The -1 never reaches the text: 76 is 2026 - 1950. A year still to come gives no badge.
  expect([foundingBadgeText(1950, -1), foundingBadgeText(2030, -1)]).toEqual([
    'Kuruluş: 1950 · 76 yıllık işletme',
    undefined,
  ]);
  // Blank parts vanish together with their comma, and double spaces inside a part shrink to one.
  expect([
    addressDetailLine('B  Blok', ' ', 'No 12'),
    addressDetailLine('', 'Arka kapı', ''),
    addressDetailLine('', '', ''),
  ]).toEqual(['B Blok, No 12', 'Arka kapı', undefined]);
});

test('the verification comes as a badge, as an object of its own, or as both', () => {
  const badge = { key: 'verified', label: 'Doğrulanmış', state: 'earned' };
  const states = [
    { badges: [badge], verified: { state: 'suspended' } },
    { badges: [badge, { key: 'x', label: 'X', state: 'new' }] },
    { verified: { state: 'progress' } },
    {},
  ].map((json) => TrustBadgesCard.fromJson(json));
  // The verified badge is lifted out of the list, hence a count of 0 in the first case. The
  // separate object wins over the badge, so suspended beats earned, and the state 'progress' is
  // read as missing.
  expect(states.map(({ verified, badges }) => [verified?.state, badges.length])).toEqual([
    ['suspended', 0],
    ['earned', 0],
    ['missing', 0],
    [undefined, 0],
  ]);
  // Both phone codes together give one line, the more specific one about the changed number; the
  // unknown code gives none.
  expect(TrustVerifiedStatus.lines({ state: 'missing', missing: ['phone', 'phone_changed', '?'] })).toEqual([
    expect.stringContaining('Telefon numaranız değiştiği için'),
  ]);
  // An unknown surface is left out of the sentence rather than shown as a raw key.
  expect(TrustBadgesCard.subtitle(TrustBadgesCard.fromJson({ surfaces: ['quote_center', 'x'] }))).toMatch(
    /yerler: teklif kartlarınız\.$/,
  );
  // Trailing dots and spaces are cut from the reason so that the sentence ends in a single dot.
  // The date is the Istanbul one, a day after the UTC date.
  expect(
    TrustSuspensionInfo.text({ reason: ' Sahte yorum. . ', until: Temporal.Instant.from('2025-12-31T21:30:00Z') }),
  ).toBe('Askıda: 01.01.2026 tarihine kadar. Gerekçe: Sahte yorum. İtiraz için Ayarlar > Destek bölümü.');
});

// A link needs a slug and no sign that the page is offline: live: false and live_at: null are such
// signs, while saying nothing is not. An empty site object falls back to site_slug.
test.each([
  [{ status: 'verified', site: { slug: 's', live: false } }, undefined],
  [{ status: 'verified', site: { slug: 's', live_at: '2025-01-01' } }, 's'],
  [{ status: 'verified', site: { slug: 's', live_at: null } }, undefined],
  [{ status: 'verified', site_slug: 's' }, 's'],
  [{ status: 'verified', site_slug: 's', page_live: 'x', site: {} }, 's'],
])('%j links to the page %s of its site', (json, slug) => {
  expect(industrialSiteMembershipFromJson(json)?.siteSlug).toBe(slug);
});

test('a site is chosen or named, not both', () => {
  const sites = industrialSiteOptionsFromJson({
    data: { items: [{ id: '3', name: ' A ' }, { id: 0, name: 'B' }, { id: 4 }] },
  });
  // The id may come as text but must be above zero, and a site without a name can't be offered for
  // choice.
  expect(sites).toEqual([{ id: 3, name: 'A' }]);
  const choose = 'Listeden bir site seçin ya da sitenin adını yazın.';
  expect([validateIndustrialSiteRequest('', 3, 'A'), validateIndustrialSiteRequest('', undefined, ' ')]).toEqual([
    choose,
    choose,
  ]);
  // Measured after trimming: 122 characters typed, 120 counted.
  expect(validateIndustrialSiteRequest('', undefined, ` ${'a'.repeat(120)} `)).toBeUndefined();
  expect(validateIndustrialSiteRequest('b'.repeat(41), 3)).toBe('Blok / kapı no en çok 40 karakter olabilir.');
});

test('prices are fresh for 180 days to the second', () => {
  const now = Temporal.Instant.from('2025-09-10T10:00:00Z');
  // Takes the age of the confirmation in seconds; 180 days are 180 × 86,400 = 15,552,000.
  const text = (seconds: number) => pricesFreshnessText(now.subtract({ seconds }), true, now, true);
  expect(text(15_552_000)).toBeUndefined();
  expect(text(15_552_001)).toMatch(/^Fiyatlarınız en son 14\.03\.2025 tarihinde onaylandı\./);
  // Without a confirmation time the second argument decides: false keeps silent, true says that
  // the prices are not yet confirmed.
  expect(pricesFreshnessText(undefined, false, now, true)).toBeUndefined();
  expect(pricesFreshnessText(undefined, true, now, true)).toMatch(/henüz onaylanmadı/);
});
