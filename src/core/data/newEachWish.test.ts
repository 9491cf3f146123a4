import { expect, test } from 'vitest';
import { HttpError } from '../network/HttpError';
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

test('what was deleted after a lost reply can be wished for again', async () => {
  const keys = new Set<string>();
  const invite = newEachWish(async (email: string, key) => {
    if (keys.has(key)) throw new HttpError('badResponse', { status: 409, body: { code: 'idempotent_resource_gone' } });
    keys.add(key);
    if (keys.size === 1) throw new TypeError('Failed to fetch');
    return email;
  });
  await expect(invite('ece')).rejects.toThrow();
  expect(await invite('ece')).toBe('ece');
});
