/*
 * Checks the wording of a reminder's state and due line, starting from the server's JSON.
 */
import { expect, test } from 'vitest';
import { MaintenanceReminder } from '~/domain/entities/MaintenanceReminder';
import { daysLeftLabel, dueLine } from './reminderTexts';

// The second row guards the zeros: 0 days is "Bugün" and 0 km is written out, while a missing
// value leaves its part empty.
test.each([
  [{ days_left: -3 }, '3 gün geçti', ''],
  [{ days_left: 0, due_km: 0 }, 'Bugün', '0 km'],
  [{ days_left: 5, estimated_due_date: '2025-03-14' }, '5 gün kaldı', 'Tahmini tarih: 14.03.2025'],
  [{ due_date: '2025-03-15', estimated_due_date: '2025-03-14' }, '', 'Tarih: 15.03.2025'],
  [{ due_km: 90_000, notified_count: 2 }, '', '90.000 km · 2 kez bildirildi'],
])('%o is told as "%s" and "%s"', (json, state, details) => {
  const reminder = MaintenanceReminder.fromJson({ id: 1, ...json });
  expect([daysLeftLabel(reminder), dueLine(reminder)]).toEqual([state, details]);
});
