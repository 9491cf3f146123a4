/*
 * Checks how texts become moments and how moments, distances, phone numbers and money are written.
 * Most moments come from parseMoment, so these tests cover its fast and slow ways together with
 * the formatting. "Now" is passed in where a result depends on it, which keeps the tests free of
 * the real clock.
 */
import { expect, test } from 'vitest';
import { FormatUtils } from './FormatUtils';
import { IstanbulTime } from './IstanbulTime';
import { parseMoment } from './parseMoment';

const at = (text: string) => parseMoment(text)!;

test('a server time shows on the Istanbul clock, a picked day stays that day', () => {
  const late = at('2025-03-14T21:30:00Z');
  expect(FormatUtils.dateTime(late)).toBe('15.03.2025 00:30');
  expect(IstanbulTime.isToday(late, Temporal.Instant.from('2025-03-15T05:00:00Z'))).toBe(true);
  const picked = Temporal.PlainDate.from('2025-03-14');
  // A picked day is sent as its midnight in Istanbul, which is 21:00 UTC on the day before.
  expect([FormatUtils.date(picked), IstanbulTime.toApi(picked)]).toEqual(['14.03.2025', '2025-03-13T21:00:00.000Z']);
  // Microseconds must survive: this text doesn't fit the fast pattern, which would cut them to
  // milliseconds.
  expect(IstanbulTime.toApi(at('2025-03-14T21:30:00.000250Z'))).toBe('2025-03-14T21:30:00.000250Z');
});

// Days after the 28th skip the fast pattern, so that the 30th of February is refused and not
// rolled over into March.
test.each([
  ['2025-03-14', '2025-03-14'],
  ['2025-03-14T00:00:00', '2025-03-14'],
  ['2025-03-14 12:00', '2025-03-14T09:00:00Z'],
  ['2025-03-14T12:00:00+03:00', '2025-03-14T09:00:00Z'],
  ['2025-03-14T12:00:00.5+0300', '2025-03-14T09:00:00.5Z'],
  ['2025-03-31T12:00:00.250000Z', '2025-03-31T12:00:00.25Z'],
  ['2025-03-14T12:00:00.250001Z', '2025-03-14T12:00:00.250001Z'],
  ['2025-02-30T12:00:00Z', undefined],
  ['2025-02-30', undefined],
  ['dün', undefined],
])('%s reads as %s', (text, expected) => {
  expect(parseMoment(text)?.toString()).toBe(expected);
});

test('days are counted on the Istanbul calendar', () => {
  const now = Temporal.Instant.from('2025-03-14T19:00:00Z');
  // Now is 22:00 in Istanbul. 20:59 UTC is 23:59 there, still today, while two minutes later it is
  // 00:01 tomorrow.
  const days = ['2025-03-14T20:59:00Z', '2025-03-14T21:01:00Z', '2025-03-13', '2025-03-11', '2025-04-01'];
  expect(days.map((day) => FormatUtils.relativeDays(at(day), now))).toEqual([
    'Bugün',
    'Yarın',
    'Dün',
    '3 gün önce',
    '18 gün sonra',
  ]);
});

test('distances, averages and phone numbers read the same wherever they come from', () => {
  expect([84_200, 2.46, 12].map(FormatUtils.km)).toEqual(['84.200 km', '2,5 km', '12 km']);
  expect([4, 4.66].map(FormatUtils.oneDecimal)).toEqual(['4,0', '4,7']);
  const ways = ['02125550101', '(0212) 555 01 01', '+90 212-555-0101', '902125550101', '2125550101'];
  expect(new Set(ways.map(FormatUtils.phone))).toEqual(new Set(['0212 555 01 01']));
  // What can't be read as a full Turkish number comes back just as it was given.
  const others = ['', '444 0 123', '0532 *** ** 33', '+49 30 901820'];
  expect(others.map(FormatUtils.phone)).toEqual(others);
});

test('money, counts and names of months read as Turkish writes them', () => {
  expect([1250, 1250.5, 0.1, -3, -0].map(FormatUtils.tl)).toEqual(['₺1.250', '₺1.250,50', '₺0,10', '-₺3', '₺0']);
  expect([FormatUtils.count(1250), FormatUtils.percent(12.5), FormatUtils.percent(100)]).toEqual([
    '1.250',
    '%12,5',
    '%100',
  ]);
  expect(FormatUtils.dayMonthFrom(at('2025-01-05'))).toBe("5 Ocak'tan");
  expect(FormatUtils.monthLabel('2025-02')).toBe('Şubat 2025');
  // A key that names no month is shown unchanged.
  expect(['2025-02', '2025-13', 'Şubat'].map((key) => FormatUtils.monthLabel(key, { short: true }))).toEqual([
    'Şub',
    '2025-13',
    'Şubat',
  ]);
  expect([FormatUtils.date(), FormatUtils.dateTime()]).toEqual(['-', '-']);
});
