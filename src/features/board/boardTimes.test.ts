/*
 * Checks how the board words dates and durations, and which days count as closed, against one
 * fixed moment. That moment is half an hour before midnight in Istanbul, so a day reckoned in
 * another time zone would give other words.
 */
import { expect, test } from 'vitest';
import { BoardCard } from '~/domain/entities/BoardCard';
import { BoardClosure } from '~/domain/entities/BoardClosure';
import { formatBoardDuration, lobbyEta, stageDuration, workshopEta } from './boardTimes';

/** 23:30 of the 5th of March in Istanbul. */
const now = Temporal.Instant.from('2025-03-05T20:30:00Z');

// Istanbul is three hours ahead of UTC, so 21:00Z is the midnight that stands for a whole day. On
// the promised day such an eta drops the server's late, while one from two days earlier keeps it.
test.each([
  [{ eta: '2025-03-05T13:30:00Z' }, 'Teslim 16:30'],
  [{ eta: '2025-03-06T06:00:00Z', late: true }, 'Gecikti · tahmini yarın 09:00'],
  [{ eta: '2025-03-08T06:00:00Z' }, 'Teslim 8 Mart'],
  [{ eta: '2025-03-04T06:00:00Z' }, 'Teslim 4 Mart'],
  [{ eta: '2025-03-04T21:00:00Z', late: true }, 'Teslim bugün'],
  [{ eta: '2025-03-05T21:00:00Z' }, 'Teslim yarın'],
  [{ eta: '2025-03-03T21:00:00Z', late: true }, 'Gecikti · tahmini 4 Mart'],
  [{}, undefined],
])('%j: %s', (json, text) => {
  expect(workshopEta(BoardCard.fromJson(json), now)?.text).toBe(text);
});

// Tomorrow at 09:00 is only "Yarın" here, whereas the staff would read the hour too.
test.each([
  ['2025-03-05T13:30:00Z', 'Bugün 16:30'],
  ['2025-03-04T21:00:00Z', 'Bugün'],
  ['2025-03-06T06:00:00Z', 'Yarın'],
  ['2025-03-04T06:00:00Z', '4 Mart'],
])('customers read of %s: %s', (eta, text) => {
  expect(lobbyEta(Temporal.Instant.from(eta), now)).toBe(text);
});

// A negative duration counts as none, and from one day on the minutes are dropped: 24 h 30 min
// gives "1 gün".
test.each([
  [{ seconds: 30 }, "1 dk'dan az"],
  [{ minutes: -5 }, "1 dk'dan az"],
  [{ minutes: 59 }, '59 dk'],
  [{ hours: 2 }, '2 sa'],
  [{ minutes: 125 }, '2 sa 5 dk'],
  [{ hours: 24, minutes: 30 }, '1 gün'],
  [{ hours: 76 }, '3 gün 4 sa'],
])('%j: %s', (duration, text) => {
  expect(formatBoardDuration(Temporal.Duration.from(duration))).toBe(text);
});

// From 18:30Z to 20:30Z two hours pass, which are then marked as a minimum.
test('an unknown beginning is a least duration', () => {
  const json = { status_since: '2025-03-05T18:30:00Z', since_is_lower_bound: true };
  expect(stageDuration(BoardCard.fromJson(json), now)).toBe('en az 2 sa');
});

// A period without an end does not count as closed, and today: true wins over dates that lie in
// April.
test.each([
  [{ starts_on: '2025-03-05', ends_on: '2025-03-05' }, true],
  [{ starts_on: '2025-03-06', ends_on: '2025-03-09' }, false],
  [{ starts_on: '2025-03-01', ends_on: '2025-03-04' }, false],
  [{ starts_on: '2025-03-05' }, false],
  [{ starts_on: '2025-04-01', ends_on: '2025-04-02', today: true }, true],
])('closed by %j: %s', (json, isClosed) => {
  expect(BoardClosure.closedOn(BoardClosure.fromJson(json), now)).toBe(isClosed);
});
