/*
 * Checks that the groups and the table of trades agree.
 */
import { expect, test } from 'vitest';
import {
  businessCategories,
  businessCategoryGroups,
  businessCategoryLabel,
  categoriesOfGroup,
} from './businessCategories';

test('every trade is in exactly one group, and an unknown one shows its key', () => {
  const grouped = businessCategoryGroups.flatMap(categoriesOfGroup);
  // Order counts too, and a trade in two groups would turn up twice.
  expect(grouped).toEqual(businessCategories);
  expect(['lastik', 'roket'].map(businessCategoryLabel)).toEqual(['Lastik / Rot-Balans', 'roket']);
});
