/*
 * Checks how hours in a workshop's own words, together with its closures, become a badge at a
 * given instant. Most tests pass fixed instants through isOpenNow and openBadgeText in one go,
 * with closures first read by closureRanges from JSON-like input. The day labels are tested apart
 * from the clock.
 */
import { expect, test } from 'vitest';
import { closureRanges, dayLabel, isOpenNow, openBadgeText } from './openingHours';

/** 3 March 2025 is a Monday. */
const at = (day: number, time: string) =>
  Temporal.Instant.from(`2025-03-${String(2 + day).padStart(2, '0')}T${time}+03:00`);
/**
 * Says nothing of Sunday. Day 7 is therefore closed while the other keys can be read as days, but
 * undecided once a key such as a holiday's cannot be.
 */
const WEEK = { 'Hafta içi': '09:00-18:00', Cumartesi: '10:00-14:00' };

// A start counts as open and an end as closed, hence 17:59 against 18:00. A range past midnight
// belongs to the day on which it starts: Friday's 22:00-02:00 covers day 6 at 01:30, but not day 5
// at 01:30.
test.each<[Record<string, string>, day: number, time: string, text: string | undefined]>([
  [{}, 1, '10:00', undefined],
  [WEEK, 1, '17:59', 'Şu an açık'],
  [WEEK, 1, '18:00', 'Şu an kapalı'],
  [WEEK, 6, '13:00', 'Şu an açık'],
  [WEEK, 7, '12:00', 'Şu an kapalı'],
  [{ ...WEEK, 'Kurban Bayramı': 'Kapalı' }, 7, '12:00', undefined],
  [{ ...WEEK, 'Kurban Bayramı': 'Kapalı' }, 1, '12:00', 'Şu an açık'],
  [{ 'Her gün': '24 saat açık' }, 3, '03:00', 'Şu an açık'],
  [{ 'HER GÜN': '00:00-00:00' }, 3, '03:00', 'Şu an açık'],
  [{ Cuma: '22:00-02:00' }, 5, '23:00', 'Şu an açık'],
  [{ Cuma: '22:00-02:00' }, 6, '01:30', 'Şu an açık'],
  [{ Cuma: '22:00-02:00' }, 5, '01:30', 'Şu an kapalı'],
  [{ Pazar: '22:00-02:00' }, 1, '01:00', 'Şu an açık'],
  [{ 'Her gün': '18:00-02:00', Cuma: 'Kapalı' }, 5, '01:00', 'Şu an açık'],
  [{ 'Her gün': '18:00-02:00', Cuma: 'Kapalı' }, 6, '01:00', 'Şu an kapalı'],
  [{ 'Her gün': 'Kapalı', Cuma: '18:00-02:00' }, 6, '01:00', 'Şu an açık'],
  [{ Pazartesi: 'arayın' }, 1, '10:00', undefined],
  [{ Pazartesi: 'arayın' }, 2, '10:00', undefined],
  [{ 'Pazartesi – Cuma': '09.00-12.30, 13:30—18:00' }, 4, '13:00', 'Şu an kapalı'],
  [{ 'Pazartesi – Cuma': '09.00-12.30, 13:30—18:00' }, 4, '13:30', 'Şu an açık'],
  [{ 'Cumartesi-Salı': '09:00-18:00' }, 1, '10:00', undefined],
  [{ Pazartesi: '25:00-26:00' }, 1, '10:00', undefined],
])('%j on day %i at %s: %s', (hours, day, time, text) => {
  expect(openBadgeText(isOpenNow(hours, at(day, time)))).toBe(text);
});

test('a closure counts by Istanbul days and goes before the hours', () => {
  // The first ten characters are taken as the day, without conversion: 21:00Z on the 20th starts
  // the closure on the 20th, though it is already the 21st in Istanbul.
  const closures = closureRanges({
    starts_on: '2025-04-20T21:00:00Z',
    ends_on: '2025-04-23',
    label: ' Bayram ',
    upcoming: [{ starts_on: '2025-05-01', ends_on: '2025-5-1' }, { starts_on: '2025-06-01', ends_on: '2025-06-02' }, 3],
  });
  // "2025-5-1" is shorter than ten characters and 3 is no object, so both are dropped.
  expect(closures).toHaveLength(2);
  const badge = (time: string) =>
    openBadgeText(isOpenNow({ 'Her gün': 'açık' }, Temporal.Instant.from(time), closures));
  // 20:59Z is 23:59 in Istanbul: the last minute before the closure, then the last one within it.
  expect(['2025-04-19T20:59Z', '2025-04-19T21:00Z', '2025-04-23T20:59Z', '2025-06-01T10:00Z'].map(badge)).toEqual([
    'Şu an açık',
    'Bugün kapalı (Bayram)',
    'Bugün kapalı (Bayram)',
    'Bugün kapalı',
  ]);
});

// At 01:00 on day 6 Friday's range would still run until 02:00, but Friday was a closure, so it
// does not carry over. Saturday's does on day 7.
test('the night after a day of closure stays closed', () => {
  const closures = closureRanges({ starts_on: '2025-03-07', ends_on: '2025-03-07' });
  const badge = (day: number) => openBadgeText(isOpenNow({ 'Her gün': '18:00-02:00' }, at(day, '01:00'), closures));
  expect([5, 6, 7].map(badge)).toEqual(['Bugün kapalı', 'Şu an kapalı', 'Şu an açık']);
});

test('days as they are shown', () => {
  // A key that names no day keeps its words and gets a Turkish capital, so "i" becomes "İ".
  expect(['weekdays', 'weekday', 'pazartesi-cuma', 'sali', 'öğle arası', 'ibadet'].map(dayLabel)).toEqual([
    'Hafta içi',
    'Pazartesi–Cuma',
    'Pazartesi–Cuma',
    'Salı',
    'Öğle arası',
    'İbadet',
  ]);
});
