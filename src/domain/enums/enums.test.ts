/*
 * Pins how values from the server become enum keys and labels, and what each reader falls back to
 * when it meets an unknown one. The fallback differs: a given default, `other`, `custom`, or the
 * value itself.
 */
import { expect, test } from 'vitest';
import { readEnum } from '~/core/utils/enums';
import { Business } from '~/domain/entities/Business';
import { IntakeFrameView } from './IntakeFrameView';
import { PaymentStatus } from './PaymentStatus';
import { selectableReminderTypes } from './reminderTypes';
import { orderPartStatusLabelTr } from './stateLabels';
import { userRoleFromKey } from './UserRole';

// 'toString' is here because plain objects inherit it; it must not pass for a key of the table.
test.each([
  ['partially_paid', 'partiallyPaid'],
  ['partiallyPaid', 'partiallyPaid'],
  ['partially-paid', 'unpaid'],
  ['PAID', 'unpaid'],
  ['toString', 'unpaid'],
  [7, 'unpaid'],
  [null, 'unpaid'],
])('payment status %s reads as %s', (sent, status) => {
  expect(readEnum(PaymentStatus, sent, 'unpaid')).toBe(status);
});

test('a corner view is known by its key only', () => {
  expect(IntakeFrameView.values.map(IntakeFrameView.key).map(IntakeFrameView.from)).toEqual(IntakeFrameView.values);
  expect(['front_left', 'frontLeft', undefined].map(IntakeFrameView.from)).toEqual(['frontLeft', 'other', 'other']);
});

test.each([
  [' owner ', 'owner'],
  ['OWNER', 'custom'],
  ['custom:12', 'custom'],
  ['', 'custom'],
])('role key "%s" is %s', (key, role) => {
  expect(userRoleFromKey(key)).toBe(role);
});

test('a state that the app does not know shows as it came', () => {
  // 'constructor' would find an inherited member in a plain object; the Map behind the labels has
  // none.
  expect(['installed', 'lost', 'constructor'].map(orderPartStatusLabelTr)).toEqual(['Takıldı', 'lost', 'constructor']);
});

test('reminder forms offer what the workshop may choose, and everything when it has no list of its own', () => {
  const offered = (reminder_types?: unknown) => selectableReminderTypes(Business.fromJson({ reminder_types }));
  // Only 'brake' stays: 'oil' is locked, the third entry has no key and the last is no object.
  expect(offered([{ key: 'brake' }, { key: 'oil', locked: true }, { locked: false }, 'oil'])).toEqual(['brake']);
  expect(offered([{ key: 'oil', locked: true }])).toEqual([]);
  expect(offered()).toHaveLength(9);
  // An empty list counts like a missing workshop.
  expect(selectableReminderTypes()).toEqual(offered([]));
});
