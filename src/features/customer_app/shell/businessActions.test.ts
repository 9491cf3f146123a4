/*
 * Checks which ways to the business side `businessActions` offers, from a guest to staff who are
 * customers too. The lists are compared whole, so the order counts as much as the choice.
 */
import { expect, test } from 'vitest';
import { type BusinessAction, businessActions } from './businessActions';

// Each row holds a name for the title, the standing and the expected actions. A missing
// `application` differs from 'none': while nothing is known, 'apply' is not offered.
test.each<[string, Parameters<typeof businessActions>[0], BusinessAction[]]>([
  ['a guest', { inBusiness: false, isCustomer: false }, ['addShop', 'signInAsStaff']],
  ['a customer of whose application nothing is known', { inBusiness: false, isCustomer: true }, ['signInAsStaff']],
  [
    'a customer who has not applied',
    { inBusiness: false, isCustomer: true, application: 'none' },
    ['apply', 'signInAsStaff'],
  ],
  [
    'a customer who was refused',
    { inBusiness: false, isCustomer: true, application: 'rejected' },
    ['apply', 'signInAsStaff'],
  ],
  [
    'a customer who waits',
    { inBusiness: false, isCustomer: true, application: 'infoRequested' },
    ['seeApplication', 'signInAsStaff'],
  ],
  [
    'a customer with a workshop',
    { inBusiness: false, isCustomer: true, application: 'approved' },
    ['openSoftware', 'setUpShowcase', 'editShowcase', 'signInAsStaff'],
  ],
  ['staff', { inBusiness: true, isCustomer: false }, ['editShowcase', 'toBusinessMode']],
  [
    'staff who are customers too',
    { inBusiness: true, isCustomer: true, application: 'approved' },
    ['editShowcase', 'toBusinessMode'],
  ],
])('%s finds the ways to the business side', (_, standing, actions) => {
  expect(businessActions(standing)).toEqual(actions);
});
