/*
 * Checks how an agenda is put together from the different shapes of a reply, always against the
 * same seven days. A helper builds the agenda, makes sure that every day is there, and shortens
 * the rest to one line per day that has something to tell. The table then needs only those lines.
 */
import { expect, test } from 'vitest';
import { BookingAgenda } from './BookingAgenda';

/**
 * Seven days from 30 March run to 5 April, so the span also crosses the end of a month.
 */
const span = { from: Temporal.PlainDate.from('2025-03-30'), days: 7 };

/** The days that are not empty, such as "04-02 closed: 2 1". */
function read(data: unknown): string[] {
  const { days } = BookingAgenda.fromReply({ data }, span);
  expect(days.map(({ date }) => date.toString())).toEqual(
    ['2025-03-30', '2025-03-31', '2025-04-01', '2025-04-02', '2025-04-03', '2025-04-04', '2025-04-05'], // biome-ignore format: one week
  );
  return days
    .filter(({ label, closed, rows }) => label || closed || rows.length > 0)
    .map(({ date, label, closed, rows }) =>
      [`${date}`.slice(5), label, closed && 'closed', ...rows.map(({ id }) => id)].filter(Boolean).join(' '),
    );
}

const at = (id: number, slot_at?: string) => ({ id, slot_at });
const late = at(1, '2025-04-02T11:00:00Z');
const early = at(2, '2025-04-02T06:00:00Z');
/**
 * Istanbul is three hours ahead of UTC, so this is 00:30 on 2 April there. Grouped by its UTC
 * date, it would land on 1 April.
 */
const beforeMidnight = at(3, '2025-04-01T21:30:00Z');

// Booking 4 has no time: a plain list drops it, but under a sent day it stays and sorts first.
// Booking 9 is missing because "items" wins over "rows", and 5 April because a closed of 1 is not
// true.
test.each<[string, unknown, string[]]>([
  ['nothing', null, []],
  ['a plain list, by Istanbul days', [late, early, beforeMidnight, at(4), 'x'], ['04-02 3 2 1']],
  ['a list under another name', { appointments: [early], rows: [late] }, ['04-02 2']],
  ['bookings outside the days', [at(5, '2025-04-06T06:00:00Z')], []],
  [
    'days, where a booking stays whatever its time',
    {
      days: [
        { date: '2025-04-03T00:00:00Z', label: 'Perşembe', items: [late, at(4), early], rows: [at(9)] },
        { date: '2025-04-04', closed: true },
        { date: '2025-04-05', closed: 1, rows: 'x' },
        { date: '', rows: [early] },
        'x',
      ],
    },
    ['04-03 Perşembe 4 2 1', '04-04 closed'],
  ],
])('an agenda of %s', (_, data, days) => {
  expect(read(data)).toEqual(days);
});
