/*
 * Holds the table of provinces to its known totals, its order and its exact spelling, by way of
 * the two exports that the app uses.
 */
import { expect, test } from 'vitest';
import { districtsOf, trProvinceNames } from './turkishLocations';

/**
 * The compare of a collator is bound to it and may be taken off. A plain sort goes by character
 * codes and would put Çanakkale after Zonguldak.
 */
const { compare } = new Intl.Collator('tr');
/**
 * Fails on a wrong order and on a duplicate too, since the Set makes the expected list shorter.
 */
const inOrder = (names: readonly string[]) => expect(names).toEqual([...new Set(names)].sort(compare));

test('all 81 provinces and 973 districts are there, in Turkish order', () => {
  inOrder(trProvinceNames);
  for (const province of trProvinceNames) inOrder(districtsOf(province));
  expect(trProvinceNames).toHaveLength(81);
  expect(trProvinceNames.flatMap(districtsOf)).toHaveLength(973);
  const central = trProvinceNames.filter((province) => districtsOf(province).includes(`${province} Merkez`));
  expect(central).toHaveLength(51);
  const counts = ['İstanbul', 'Konya', 'İzmir', 'Ankara', 'Bayburt'].map((province) => districtsOf(province).length);
  expect(counts).toEqual([39, 31, 30, 25, 3]);
});

// The first three differ from a province in being empty, in case or in the dot of the İ. The last
// is a name that a plain object would answer from its prototype.
test.each(['', 'istanbul', 'Istanbul', 'constructor'])('"%s" is no province and has no districts', (name) => {
  expect(districtsOf(name)).toEqual([]);
});
