/*
 * Checks which records are left on a server when replies get lost between calls of `save`. The
 * fake `server` writes first and then takes the next entry of `failures`, so a lost reply leaves
 * its change in place; once the entries are used up, no further reply is lost. Records are kept by
 * idempotency key, and `names()` lists them in the order they were made.
 */
import { expect, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { createOrReplace } from './createOrReplace';

/** A server that keeps one record per key, and whose replies fail in the given order after it has written. */
function server(...failures: (Error | undefined)[]) {
  const records = new Map<string, string>();
  const closed = new Set<string>();
  const reply = <T>(value: T) => {
    const failure = failures.shift();
    if (failure) throw failure;
    return value;
  };
  const save = createOrReplace<string, string>({
    async create(name, key) {
      // A repeated key leaves the first record as it is, even when the name differs.
      if (!records.has(key)) records.set(key, name);
      return reply(key);
    },
    async takeBack(key) {
      if (closed.has(key)) throw new HttpError('badResponse', { status: 422 });
      records.delete(key);
      reply(key);
    },
    // 'Disk' counts as another record, so the former one is not taken back for it.
    isOther: (_, name) => name === 'Disk',
  });
  return { save, records, closed, names: () => [...records.values()] };
}

const lost = new HttpError('receiveTimeout');

test('what was changed after a lost reply takes the place of the first, whatever else gets lost', async () => {
  const { save, names } = server(lost, undefined, lost, undefined, lost, undefined);
  await expect(save('Balata')).rejects.toBe(lost);
  await expect(save('Ön balata')).rejects.toBe(lost);
  await expect(save('Ön balata')).rejects.toBe(lost);
  await save('Ön balatalar');
  expect(names()).toEqual(['Ön balatalar']);
  await save('Disk');
  await save('Disk');
  expect(names()).toEqual(['Ön balatalar', 'Disk', 'Disk']);
});

test('who saw the first in its list after all, and goes on to the next, has both', async () => {
  const { save, names } = server(lost);
  await expect(save('Balata')).rejects.toBe(lost);
  await save('Disk');
  expect(names()).toEqual(['Balata', 'Disk']);
});

test('a record that somebody has closed meanwhile does not stand in the way of the next', async () => {
  const { save, names, records, closed } = server(lost);
  await expect(save('Yol testi')).rejects.toBe(lost);
  // `takeBack` now fails with 422, which counts as a refusal: the closed record stays and the new
  // one is made beside it.
  closed.add([...records.keys()][0]!);
  await save('Araç yıkama');
  expect(names()).toEqual(['Yol testi', 'Araç yıkama']);
});
