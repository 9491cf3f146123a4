import { expect, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { sendOnce } from './sendOnce';

const lost = new HttpError('receiveTimeout');
const refused = new HttpError('badResponse', { status: 422 });
const tooMany = new HttpError('badResponse', { status: 429 });

test('a key stays until the outcome is known, and belongs to one event only', async () => {
  const keys: string[] = [];
  const outcomes = [lost, tooMany, undefined, undefined, lost, undefined, refused, undefined];
  const send = sendOnce(async (_place: { zone: number }, key) => {
    keys.push(key);
    const failure = outcomes.shift();
    if (failure) throw failure;
  });
  for (const zone of [1, 1, 1, 1, 2, 3, 4, 4]) await send({ zone }).catch(() => {});
  expect(keys.map((key) => keys.indexOf(key))).toEqual([0, 0, 0, 3, 4, 5, 6, 7]);
});
