/*
 * Pins down how a member's role and rights are read, changed and compared. `master` is the shared
 * start of the role cases: the user's own role, owner, gave way to the membership's, manager, and
 * a key and label are laid over it so that stale ones would show. The cases for access cover
 * ownership, the web panel and the discount limit.
 */
import { expect, test } from 'vitest';
import { User } from './User';
import { UserAccess } from './UserAccess';

const master = {
  ...User.fromJson({ id: 7, full_name: 'Ayşe Kaya', role: 'owner' }, '3', 'manager'),
  roleKey: 'manager',
  roleLabel: 'Usta',
};

test('the role in this workshop goes before the own one', () => {
  expect(master).toMatchObject({ id: '7', businessId: '3', role: 'manager', isActive: true });
});

// The last case passes `role: undefined`, which is no change of role, so key and label stay.
test.each([
  [{ role: 'advisor' }, { role: 'advisor', roleKey: undefined, roleLabel: undefined }],
  [{ roleKey: 'custom:4' }, { role: 'manager', roleKey: 'custom:4', roleLabel: undefined }],
  [{ roleLabel: 'Baş usta' }, { role: 'manager', roleKey: 'manager', roleLabel: 'Baş usta' }],
  [
    { phone: '0532', role: undefined },
    { role: 'manager', roleKey: 'manager', roleLabel: 'Usta', phone: '0532' },
  ],
] as const)('a changed role leaves no stale key or label behind: %o', (changes, expected) => {
  expect(User.copyWith(master, changes)).toMatchObject(expected);
});

// A sent false beats the owner's default for the web panel, and a 1 does not count as true.
test.each([
  [{ is_owner: true }, { isOwner: true, canUseWebPanel: true }],
  [{ is_owner: true, can_use_web_panel: false }, { canUseWebPanel: false }],
  [{ is_owner: 1 }, { isOwner: false, canUseWebPanel: false }],
  [{ discount_limit_percent: 12.9 }, { discountLimitPercent: 12 }],
  [{ discount_limit_percent: '15' }, { discountLimitPercent: 15 }],
  [{ discount_limit_percent: 'abc' }, { discountLimitPercent: undefined }],
  [undefined, { isOwner: false, canUseWebPanel: false }],
])('membership %o gives %o', (membership, access) => {
  expect(UserAccess.fromMembership(membership)).toMatchObject(access);
});

test('rights are equal whatever the order they came in', () => {
  // The 4 below is no text and is dropped, which leaves two keys on both sides.
  const access = (...permissions: unknown[]) => UserAccess.fromMembership({ permissions });
  expect(UserAccess.equals(access('a', 'b'), access('b', 4, 'a'))).toBe(true);
  expect(UserAccess.equals(access('a', 'b'), access('a', 'c'))).toBe(false);
});
