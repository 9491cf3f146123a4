import { expect, test } from 'vitest';
import { isSame } from '~/core/data/merge';
import { startSession } from '~/testing/session';
import type { Changes, Writes } from '~/testing/writes/Writes';

const tables = Object.values(import.meta.glob<Writes>('../../testing/writes/*.ts', { import: 'writes', eager: true }));
const records = tables.flatMap(({ edits = {} } = {}) => Object.entries(edits));

test.each(records)('two members at one record: %s', async (_, { read, open, entered, told }) => {
  const [mine, his, elsewhere] = entered;
  const begin = async () => {
    const { world, client } = startSession({ as: 'owner', customer: 1 });
    await client.loadToken();
    const missing = async (changes: Changes) => {
      const stored: Changes = { ...(await read(world)) };
      return Object.keys(changes).filter((field) => !isSame(stored[field], changes[field]));
    };
    return { mySave: await open(world), hisSave: await open(world), missing };
  };

  const apart = await begin();
  // What is there already would prove nothing.
  expect(await apart.missing({ ...elsewhere, ...mine })).toEqual(Object.keys({ ...elsewhere, ...mine }));
  await apart.hisSave(elsewhere);
  await apart.mySave(mine);
  expect(await apart.missing({ ...elsewhere, ...mine })).toEqual([]);

  const together = await begin();
  await together.hisSave(his);
  await expect(together.mySave(mine)).rejects.toThrow(`Bu arada değişti: ${told}. Yazılanı`);
  expect(await together.missing(his)).toEqual([]);
  await together.mySave(mine);
  expect(await together.missing(mine)).toEqual([]);
});
