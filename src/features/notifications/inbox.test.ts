import { expect, test } from 'vitest';
import { InAppNotification } from '~/domain/entities/InAppNotification';
import { groupByDay } from './groupByDay';
import { notificationLeadsSomewhere } from './notificationLeadsSomewhere';

const notification = (json: object) => InAppNotification.tryParse({ id: 1, event: 'review_received', ...json })!;

test("days are those of Istanbul's calendar", () => {
  const today = Temporal.PlainDate.from('2026-03-10');
  const at = (id: string, created_at?: string) => notification({ id, created_at });
  const listed = [
    at('today', '2026-03-09T21:30:00Z'),
    at('undated'),
    at('yesterday', '2026-03-09T20:59:00Z'),
    at('older', '2026-03-08T20:00:00Z'),
  ];
  const groups = groupByDay(listed, today);
  expect(groups.map(({ label, notifications }) => [label, notifications.map(({ id }) => id)])).toEqual([
    ['Bugün', ['today']],
    ['Dün', ['yesterday']],
    ['Daha önce', ['undated', 'older']],
  ]);
});

test.each([
  [' /orders/7 ', true],
  ['/orders/../account', false],
  ['//example.com', false],
  ['/boosts/3', false],
  ['/notifications?x=1', false],
  [undefined, false],
])('a notification with the page "%s" leads somewhere: %s', (mobile, leads) => {
  expect(notificationLeadsSomewhere(notification({ target: { mobile } }))).toBe(leads);
});

test('numbers are cut to whole ones, what is no number is left out', () => {
  expect(notification({ params: { count: 3, name: 'x', days: 2.7 } }).params).toEqual({ count: 3, days: 2 });
});
