/*
 * Checks the bookable week from reading to labels: validation, filling from the showcase's working
 * hours, JSON both ways, and durations in words. Weeks are written as short strings, a string for
 * a day from Monday on; `ranges` and `week` turn them into objects, and `written` turns results
 * back for comparing.
 */
import { expect, test } from 'vitest';
import { type BookingRange, bookingWeekFromJson, bookingWeekToJson } from '~/domain/entities/BookingWeek';
import { bookingHoursLabel, bookingSlotMinutesLabel } from '~/domain/entities/bookingMinutes';
import { bookingDayLabel } from './bookingLabels';
import { bookingWeekFromWorkingHours } from './bookingWeekFromWorkingHours';
import { validateBookingWeek } from './validateBookingWeek';

/** "09:00-12:00 13:00-18:00" */
const ranges = (text: string): BookingRange[] =>
  text
    .split(' ')
    .filter(Boolean)
    .map((range) => {
      // Text without a dash becomes a range with an empty end, so broken input reaches the
      // validator instead of failing here.
      const [start = '', end = ''] = range.split('-');
      return { start, end };
    });

const written = (week: readonly (readonly BookingRange[])[]) =>
  week.map((day) => day.map(({ start, end }) => `${start}-${end}`).join(' '));

/**
 * Days not given are empty, so the result has seven days however few are named.
 */
const week = (...days: string[]) => Array.from({ length: 7 }, (_, day) => ranges(days[day] ?? ''));
const rules = { enabled: true, maxRangesPerDay: 3, slotMinutes: 60 };

// Ranges may stand in any order and may touch, as with 12:00 here. The row from 09:00 to 18:00
// also has a range that overlaps one which isn't its neighbour. 'x x x x' shows that the number of
// ranges is judged before their form.
test.each<[string[], string | undefined]>([
  [['09:00-10:00'], undefined],
  [['12:00-15:00 09:00-12:00'], undefined],
  [['', '09:00-12:30 12:00-15:00'], 'Salı: aralıklar çakışmamalı.'],
  [['09:00-18:00 10:00-11:00 12:00-13:00'], 'Pazartesi: aralıklar çakışmamalı.'],
  [['09:00-10:00 09:00-10:00'], 'Pazartesi: aralıklar çakışmamalı.'],
  [['9:00-12:00'], 'Pazartesi: saatleri SS:DD biçiminde girin.'],
  [['09:00-24:00'], 'Pazartesi: saatleri SS:DD biçiminde girin.'],
  [['', '', '', '', '09:00-09:00'], 'Cuma: açılış saati kapanıştan önce olmalı.'],
  [['09:00-09:45'], 'Pazartesi: her aralığa en az bir randevu (1 saat) sığmalı.'],
  [['x x x x'], 'Pazartesi: günde en çok 3 aralık olabilir.'],
  [[], 'Takvimi açmak için en az bir güne randevu saati girin.'],
])('a week of %j: %s', (days, problem) => {
  expect(validateBookingWeek(week(...days), rules)).toBe(problem);
});

test('a calendar that is off needs no hours, but seven days', () => {
  expect(validateBookingWeek(week(), { ...rules, enabled: false })).toBeUndefined();
  // The count of days is checked apart from the hours: seven empty days and no days at all give
  // different messages.
  expect(validateBookingWeek([], rules)).toBe('Randevu saatleri yedi günü kapsamalı.');
});

const WORK = '09:00-18:00';

// Names match whatever their case or separators, and unknown ones like 'Bayram' are ignored. A
// single day beats its group even when its text can't be read: 'CUMA' stands before 'HAFTA_İÇİ',
// yet Friday (4) ends up empty and unresolved. 'yok' means closed, which is an answer, so the
// weekend is not in question. 24:00 is no valid start, which leaves Tuesday (1) open in the last
// row.
test.each<[Record<string, string>, string[], number[]]>([
  [
    { Pazar: 'Kapalı', 'Hafta içi': '09:00 - 18:00', Cumartesi: '09.00–13.00' },
    [WORK, WORK, WORK, WORK, WORK, '09:00-13:00', ''],
    [],
  ],
  [
    { Pazartesi: '9:00-12:00, 13:00-18:00', Bayram: '09:00-12:00', constructor: '09:00-12:00' },
    ['09:00-12:00 13:00-18:00', '', '', '', '', '', ''],
    [1, 2, 3, 4, 5, 6],
  ],
  [{ CUMA: 'öğlene kadar', HAFTA_İÇİ: WORK, 'hafta-sonu': 'yok' }, [WORK, WORK, WORK, WORK, '', '', ''], [4]],
  [{ hergün: WORK, SALI: '24:00-02:00' }, [WORK, '', WORK, WORK, WORK, WORK, WORK], [1]],
])('working hours %j', (hours, days, unresolved) => {
  const filled = bookingWeekFromWorkingHours(hours);
  expect([written(filled.week), [...filled.unresolvedDays]]).toEqual([days, unresolved]);
});

test('a week is read as a list or by day numbers, and without what is no range', () => {
  // Only the first entry is a pair of texts. The others lack an end, hold a number, have three
  // parts or are no list, and are dropped without losing the good one.
  const monday = [['09:00', '12:00'], ['13:00'], ['13:00', 18], ['13:00', 18, '19:00'], 'x'];
  const read = bookingWeekFromJson([monday, 'x']);
  expect(written(read)).toEqual(['09:00-12:00', '', '', '', '', '', '']);
  expect(bookingWeekFromJson({ 0: monday })).toEqual(read);
  // Writing names all seven days, with an empty list for those without hours.
  expect(bookingWeekToJson(read)).toEqual({ 0: [['09:00', '12:00']], 1: [], 2: [], 3: [], 4: [], 5: [], 6: [] });
});

test('labels', () => {
  // Whole and half hours are written as hours, with a decimal comma; 75 minutes fit neither and
  // stay minutes.
  expect([30, 60, 75, 90, 150].map(bookingSlotMinutesLabel)).toEqual([
    '30 dk',
    '1 saat',
    '75 dk',
    '1,5 saat',
    '2,5 saat',
  ]);
  expect([0, 30, 1440].map(bookingHoursLabel)).toEqual(['0 saat', '30 dk', '24 saat']);
  expect(bookingDayLabel(Temporal.PlainDate.from('2025-03-14'))).toBe('14 Mart Cuma');
});
