/*
 * Runs the reminder repository against the backend of the test session and looks both at the
 * requests it records and at the entities that come back. Each test signs in first, since the
 * repository's calls need that session. The second test works on the reminders the session already
 * holds and compares counts before and after a change.
 */
import { expect, test } from 'vitest';
import { StateError } from '~/core/utils/errors';
import { signIn } from '~/testing/session';
import { ApiReminderRepository } from './ApiReminderRepository';

const reminders = new ApiReminderRepository();

test('a late evening in Istanbul is still that day', async () => {
  const { world } = await signIn();
  // 20:30 UTC is 23:30 in Istanbul, so the day sent stays 5 March; from 21:00 UTC on it would be
  // the 6th.
  const dueDate = Temporal.Instant.from('2025-03-05T20:30:00Z');
  const { id } = await reminders.createReminder('7', { type: 'oil', dueDate, dueKm: 0, note: '' });
  // The empty note is left out of the body, while a distance of 0 is sent and not taken for a
  // missing one.
  expect(world.requests.at(-1)!.body).toStrictEqual({ type: 'oil', due_date: '2025-03-05', due_km: 0 });
  expect((await reminders.getVehicleReminders('7')).at(-1)).toMatchObject({
    id,
    type: 'oil',
    dueKm: 0,
    isActive: true,
  });
});

test('what is due within 30 days comes soonest first, until its rule is switched off', async () => {
  const { world } = await signIn();
  const due = await reminders.getDueReminders();
  expect(world.requests.at(-1)!.path).toBe('/api/reminders/due?days=30');
  const days = due.map(({ daysLeft }) => daysLeft!);
  expect(days).toEqual(days.toSorted((a, b) => a - b));
  // Overdue reminders belong to the list as well: the first has a negative number of days left.
  expect([days[0]! < 0, days.at(-1)! <= 30]).toEqual([true, true]);

  const [first] = due;
  expect((await reminders.markNotified(first!)).notifiedCount).toBe(first!.notifiedCount + 1);
  const { activeRules } = await reminders.getStats();
  await reminders.updateReminder(first!.id, false);
  expect((await reminders.getStats()).activeRules).toBe(activeRules - 1);
  expect(await reminders.getDueReminders()).toHaveLength(due.length - 1);
});

test("a rule without a date and a distance is refused in the server's words", async () => {
  await signIn();
  await expect(reminders.createReminder('7', { type: 'oil' })).rejects.toEqual(
    new StateError('Hatırlatma için tarih veya kilometre girin.'),
  );
});
