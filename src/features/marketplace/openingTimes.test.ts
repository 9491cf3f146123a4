/*
 * Checks how stored hours become days that can be edited and how these are written back, for
 * working hours and emergency hours alike. The functions get plain objects, so no app is started.
 */
import { expect, test } from 'vitest';
import { emergencyDaysFrom, emergencyHoursFrom, emergencyHoursSummary } from './emergencyHours';
import { hourOptionsFor, workDaysFrom, workHoursFrom } from './workDays';

test('stored hours become days; what no day can hold is told, not lost', () => {
  const { days, unresolved } = workDaysFrom({
    cuma: '08:15-17:45',
    pazartesi: ' 22:00-06:00 ',
    pazar: 'KAPALI',
    cumartesi: '',
    sali: '09.00-18.00',
    carsamba: '9:00-18:00',
    persembe: '09:00 - 18:00',
    tatil: '10:00-14:00',
  });
  // A range needs two-digit hours, colons and a bare hyphen; only spaces around the whole are
  // forgiven, as on Monday. The empty Saturday counts as closed and is not reported.
  expect(unresolved).toEqual([
    'Salı: 09.00-18.00',
    'Çarşamba: 9:00-18:00',
    'Perşembe: 09:00 - 18:00',
    'tatil: 10:00-14:00',
  ]);
  // A closed day carries times too, though none were stored for it.
  expect(days[6]).toEqual({ closed: true, open: '09:00', close: '18:00' });
  expect(workHoursFrom(days)).toEqual({
    pazartesi: '22:00-06:00',
    sali: 'kapalı',
    carsamba: 'kapalı',
    persembe: 'kapalı',
    cuma: '08:15-17:45',
    cumartesi: 'kapalı',
    pazar: 'kapalı',
  });
});

test('a time between the half hours is offered in its place', () => {
  expect(hourOptionsFor('09:00')).toHaveLength(48);
  // 07:30 has index 15 and 08:00 index 16, so 08:15 is put in at 17 and 08:30 moves on to 18.
  expect(hourOptionsFor('08:15').slice(15, 19)).toEqual(['07:30', '08:00', '08:15', '08:30']);
});

test('emergency hours: past midnight, the whole day, none at all', () => {
  const stored = { pazartesi: '00:00-00:00', sali: '9:00-18:00', cumartesi: '22:00-06:00', pazar: 'kapalı' };
  expect(emergencyHoursSummary(stored)).toBe('Pazartesi gün boyu · Cumartesi 22:00-06:00');
  const days = emergencyDaysFrom(stored);
  expect(emergencyHoursFrom(days)).toEqual({
    pazartesi: '00:00-00:00',
    sali: 'kapalı',
    carsamba: 'kapalı',
    persembe: 'kapalı',
    cuma: 'kapalı',
    cumartesi: '22:00-06:00',
    pazar: 'kapalı',
  });
  // The badge is shown at all times then, not never.
  expect(emergencyHoursFrom(days.map((day) => ({ ...day, off: true })))).toEqual({});
  expect(emergencyHoursSummary({ pazar: 'kapalı' })).toBeUndefined();
});
