/*
 * Checks the emergency lists against fixed instants and seeds, without the device's clock.
 * Workshops go through DirectoryBusiness.fromJson as raw JSON, so the cases also cover which
 * spellings of hours and flags are read. The first case follows five workshops across a night, the
 * second the order, the third the rows of a week.
 */
import { expect, test } from 'vitest';
import { DirectoryBusiness } from './DirectoryBusiness';
import { emergencyGroups, emergencyHoursRows, emergencyOrder, emergencyOtherHeading } from './emergencyLists';

const workshop = (slug: string, more = {}) =>
  DirectoryBusiness.fromJson({ slug, name: slug, emergency_service: true, ...more })!;
/** 7 March 2025 is a Friday. */
const at = (day: number, time: string) => Temporal.Instant.from(`2025-03-0${day}T${time}+03:00`);

test('who comes now, who may be there later, and who is not listed', () => {
  // "yok" sends the text 'true' instead of a boolean and is never listed. The spaces in the range
  // of "bosluklu" make it unreadable, so its working hours decide.
  const all = [
    workshop('gece', { emergency_hours: { cuma: '22:00-06:00' } }),
    workshop('acik', { working_hours: { 'Her gün': '09:00-23:00' } }),
    workshop('belirsiz'),
    workshop('yok', { emergency_service: 'true' }),
    workshop('bosluklu', { emergency_hours: { cuma: '22:00 - 06:00' }, working_hours: { Cuma: 'Kapalı' } }),
  ];
  const groups = (time: Temporal.Instant) => {
    const { serving, others } = emergencyGroups(all, time, 1);
    return [serving, others].map((list) =>
      list
        .map(({ slug }) => slug)
        .sort()
        .join(' '),
    );
  };
  expect(groups(at(7, '22:00'))).toEqual(['acik gece', 'belirsiz bosluklu']);
  // Friday's 22:00-06:00 still covers Saturday 05:59, minute 359 of 360; at 06:00 "gece" drops out
  // of both lists, as its emergency hours are known.
  expect(groups(at(8, '05:59'))).toEqual(['gece', 'acik belirsiz bosluklu']);
  expect(groups(at(8, '06:00'))).toEqual(['', 'acik belirsiz bosluklu']);
  expect(emergencyOtherHeading([all[1]!], at(8, '06:00'))).toBe('Şu an kapalı olanlar');
  expect(emergencyOtherHeading(all, at(8, '06:00'))).toBe('Şu an kapalı ya da saati bilinmeyenler');
});

test('who has paid comes first, in one order for as long as the app runs', () => {
  const paid = Array.from({ length: 8 }, (_, i) => workshop(`p${i}`, { emergency_sponsored: true }));
  const free = [
    workshop('c', { organic_score: 5 }),
    workshop('b', { organic_score: 9 }),
    workshop('a', { organic_score: 9, rating_avg: 4.1 }),
  ];
  const order = (seed: number) => emergencyOrder([...free, ...paid], seed).map(({ slug }) => slug);
  expect(order(3)).toEqual(order(3));
  expect(order(3).slice(0, 8).toSorted()).toEqual(paid.map(({ slug }) => slug));
  // Asks only that four seeds don't all agree, since two of them may shuffle alike.
  expect(new Set([1, 2, 3, 4].map((seed) => order(seed).join())).size).toBeGreaterThan(1);
  expect(order(3).slice(8)).toEqual(['a', 'b', 'c']);
});

test('the week, a line a day', () => {
  // '9:00-17:00' lacks the leading zero, so Friday counts as closed.
  expect(emergencyHoursRows({ pazartesi: '00:00-00:00', cuma: '9:00-17:00' })).toEqual([
    'Pazartesi: gün boyu',
    ...['Salı', 'Çarşamba', 'Perşembe', 'Cuma', 'Cumartesi', 'Pazar'].map((day) => `${day}: kapalı`),
  ]);
  expect(emergencyHoursRows({ cuma: '9:00-17:00' })).toEqual([]);
});
