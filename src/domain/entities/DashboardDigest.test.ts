/*
 * Checks how the dashboard's digest is read from server JSON and how its parts are put into words.
 * The cases feed in incomplete or odd data and expect the unreadable parts to disappear while the
 * rest survives. The texts are compared in Turkish, as users see them.
 */
import { expect, test } from 'vitest';
import { DashboardDigest, DigestClosure, DigestExpiry } from './DashboardDigest';

/**
 * Digest with nothing but the given pending items, read through the real reader.
 */
const pending = (...items: unknown[]) => DashboardDigest.fromJson({ pending: items });

// The profile loses its route because the reader looks for app_route on the profile itself, not
// inside `missing`. The closure goes because it has no range_label. toEqual ignores undefined
// keys, so fields that could not be read need not be listed.
test('what the server sends half is left out, the rest stays', () => {
  const digest = DashboardDigest.fromJson({
    pending: [
      { key: 'reviews', label: 'Yorum', count: '3', chip_label: 'Yeni yorum', app_route: '/reviews' },
      { key: 'approvals', label: 'Onay', count: -2, app_route: '//elsewhere.example' },
      { key: '', label: 'Onay' },
      'x',
    ],
    expiries: [{ key: 'a', label: 'Süre', template: '', remaining_seconds: '1.5', tone: '' }, { key: 'b' }],
    profile: { score: 80.9, missing: { label: 'Fotoğraf', app_route: '/photos' } },
    closure: { label: 'Bayram' },
  });
  expect(digest).toEqual({
    pending: [
      { key: 'reviews', label: 'Yeni yorum', count: 3, appRoute: '/reviews' },
      { key: 'approvals', label: 'Onay', count: 0 },
    ],
    expiries: [{ key: 'a', labelTemplate: 'Süre', tone: 'normal', readAt: expect.anything() }],
    profile: { score: 80, label: 'Fotoğraf' },
  });
  expect(DashboardDigest.fromJson('<html>')).toEqual(DashboardDigest.empty);
});

// Neither item sends a count, so both read as 0.
test('only two kinds of requests are shown while nobody waits', () => {
  const digest = pending({ key: 'quote_requests', label: 'Teklif' }, { key: 'reviews', label: 'Yorum' });
  expect(DashboardDigest.stripChips(digest).map(({ key }) => key)).toEqual(['quote_requests']);
  expect(DashboardDigest.allZero(digest)).toBe(true);
});

test.each([
  ['Reklam — {remaining}', undefined, 'Reklam'],
  ['Reklam — {remaining}', -30, 'Reklam — Süresi doldu'],
  ['Yanıt için {duration}', -30, 'Yanıt için 1 saatten az'],
  ['Yanıt için {duration}', 90_000, 'Yanıt için 1 gün'],
  ['Yanıt için {duration} ({remaining})', 7_200, 'Yanıt için 2 saat (2 saat kaldı)'],
])('"%s" with %s seconds left reads "%s"', (labelTemplate, remainingSeconds, text) => {
  // The same instant serves as reading time and as now, so no seconds have passed and the given
  // number is used as it is: 90,000 / 86,400 rounds down to 1 day.
  const readAt = Temporal.Instant.from('2026-03-01T08:00:00Z');
  expect(DigestExpiry.text({ key: 'a', labelTemplate, remainingSeconds, readAt, tone: 'normal' }, readAt)).toBe(text);
});

test('closed days are named as far as they have a name', () => {
  expect(DigestClosure.text({ label: 'Bayram', rangeLabel: '5-7 Mart' })).toBe('Bugün kapalı (Bayram · 5-7 Mart)');
  expect(DigestClosure.text({ rangeLabel: '5-7 Mart' })).toBe('Bugün kapalı (5-7 Mart)');
});
