/*
 * Pins down how RolePermissions answers from permission keys, and how a customer's own edit scope
 * overrides them.
 */
import { expect, test } from 'vitest';
import { RolePermissions } from './RolePermissions';
import { UserAccess } from './UserAccess';

/**
 * Each member built here is an owner, so an answer of false shows that ownership grants nothing.
 */
const access = (...permissions: string[]) => UserAccess.fromMembership({ is_owner: true, permissions });

test('rights come from the permission keys alone, even for the owner', () => {
  expect(RolePermissions.canDelete(access('orders.create'))).toBe(false);
  expect(RolePermissions.canSendQuotes(access('quotes.send'))).toBe(false);
  expect(RolePermissions.canSendQuotes(access('quotes.send', 'amounts.view'))).toBe(true);
  expect([RolePermissions.seesAmounts(undefined), RolePermissions.canEnterOrderAmounts(undefined)]).toEqual([
    false,
    false,
  ]);
});

// An unknown scope such as "everything" is treated like a missing one: the member's own right
// decides, here "all".
test.each([
  ['contact', 'contact'],
  ['none', 'none'],
  [undefined, 'all'],
  ['everything', 'all'],
])('with the right to edit customers, scope %s means %s', (sent, scope) => {
  expect(RolePermissions.customerEditScope(access('customers.edit'), sent)).toBe(scope);
});

// The sent scope is checked before the member, so "all" holds even without any access object.
test('without that right only the scope of the customer opens the form', () => {
  expect(RolePermissions.customerEditScope(access(), undefined)).toBe('none');
  expect(RolePermissions.customerEditScope(undefined, 'all')).toBe('all');
});
