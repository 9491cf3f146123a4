import { expect, test } from 'vitest';
import { newEachWish } from './newEachWish';

test('after a lost reply the same wish gives the same record, another wish another one', async () => {
  const records = new Map<string, string>();
  let answers = false;
  const order = newEachWish(async (product: string, key) => {
    records.set(key, product);
    if (!answers) throw new TypeError('Failed to fetch');
    return product;
  });
  await expect(order('tablet')).rejects.toThrow();
  answers = true;
  await order('stand');
  await order('tablet');
  expect([...records.values()]).toEqual(['tablet', 'stand']);
  await order('tablet');
  expect(records.size).toBe(3);
});
