/*
 * Checks that paid shops lead the showcase, that it stops at twelve and that no shop appears
 * twice.
 */
import { expect, test } from 'vitest';
import { DirectoryBusiness } from '~/domain/entities/DirectoryBusiness';
import { pickShowcase } from './pickShowcase';

const shops = (from: number, count: number) =>
  Array.from({ length: count }, (_, i) => DirectoryBusiness.fromJson({ slug: `${from + i}`, name: 'x' })!);

// In the second case slugs 3 and 4 are in both lists: five paid and eight remaining newest make
// 13, cut to 12.
test.each([
  ['all places are paid for', shops(0, 14), shops(20, 5), 12, 12],
  ['two of the newest have paid', shops(0, 5), shops(3, 10), 5, 12],
  ['not enough for all places', shops(0, 2), shops(5, 1), 2, 3],
  ['nobody', [], [], 0, 0],
])('the showcase: %s', (_, featured, newest, paid, all) => {
  const slots = pickShowcase(featured, newest);
  expect(slots.map(({ sponsored }) => sponsored)).toEqual(Array.from({ length: all }, (_, i) => i < paid));
  expect(new Set(slots.map(({ business }) => business.slug)).size).toBe(all);
});
