import { expect, test } from 'vitest';
import { HttpError } from '../network/HttpError';
import { FormatError, MessageError, StateError } from '../utils/errors';
import { CreateOnce } from './CreateOnce';

/** A server that keeps one record per key, and whose replies are lost or refused in the given order. */
function server(...outcomes: (unknown | undefined)[]) {
  const records = new Map<string, string>();
  const answer = (key: string, name: string, write: boolean) => {
    const failure = outcomes.shift();
    if (write && !(failure instanceof Error && refused.includes(failure))) records.set(key, name);
    if (failure) throw failure;
    return { key, name: records.get(key)! };
  };
  const once = new CreateOnce({
    create: async (name: string, key) => answer(key, name, !records.has(key)),
    update: async ({ key }, name) => answer(key, name, true),
  });
  return { once, names: () => [...records.values()] };
}

const lost = new HttpError('receiveTimeout');
const refusal = new HttpError('badResponse', { status: 422 });
const worded = new StateError('Ad girin', { cause: refusal });
const local = new MessageError('Telefon eksik');
const refused: Error[] = [refusal, worded, local];

test.each([
  ['its reply was lost', lost],
  ['its reply could not be read', new FormatError('')],
  ['the server broke off', new HttpError('badResponse', { status: 500 })],
])('a record whose outcome is unknown is made once: %s', async (_, failure) => {
  const { once, names } = server(failure, undefined, undefined);
  await expect(once.save('Ali')).rejects.toBe(failure);
  expect(await once.save('Ali Usta')).toMatchObject({ name: 'Ali Usta' });
  expect(names()).toEqual(['Ali Usta']);
});

test.each([['by the server'], ['in its words'], ['before it was sent']])(
  'what was refused %s is begun anew with what is typed now',
  async (by) => {
    const failure = { 'by the server': refusal, 'in its words': worded, 'before it was sent': local }[by];
    const { once, names } = server(failure, undefined);
    await expect(once.save('A')).rejects.toBe(failure);
    expect(await once.save('Ali')).toMatchObject({ name: 'Ali' });
    expect(names()).toEqual(['Ali']);
  },
);

test('a lost attempt that turns out to have been refused does not stand in the way', async () => {
  const { once } = server(lost, refusal, undefined);
  await expect(once.save('A')).rejects.toBe(lost);
  expect(await once.save('Ali')).toMatchObject({ name: 'Ali' });
});

test('a change that failed is made by the next attempt, on the same record; then a new one begins', async () => {
  const { once, names } = server(lost, undefined, lost, undefined);
  await expect(once.save('A')).rejects.toBe(lost);
  await expect(once.save('Ali')).rejects.toBe(lost);
  await once.save('Ali Usta');
  expect(names()).toEqual(['Ali Usta']);
  await once.save('Veli');
  expect(names()).toEqual(['Ali Usta', 'Veli']);
});
