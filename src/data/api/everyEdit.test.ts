/*
 * Runs over the `edits` of the tables in testing/writes and checks how a changed record is merged
 * and sent. The first test opens one record twice before either save, so that both saves start
 * from the same state, and then lets them change different fields or the same one. The second
 * compares the fields that pass through `withChanges` with what is read from the record and with
 * what goes out to the server.
 */
import { expect, test, vi } from 'vitest';
import { isSame } from '~/core/data/merge';
import { startSession } from '~/testing/session';
import type { Changes, Writes } from '~/testing/writes/Writes';

const tables = Object.values(import.meta.glob<Writes>('../../testing/writes/*.ts', { import: 'writes', eager: true }));
/**
 * The defaults cover a module that exports no `writes` as well as a table without `edits`.
 */
const records = tables.flatMap(({ edits = {} } = {}) => Object.entries(edits));

/** The fields that have a name in the records that were saved last. */
const named = vi.hoisted(() => new Set<string>());
// The real function still does the work, and the mock only notes the names. Vitest moves this call
// above the imports, so `named` has to come from `vi.hoisted` to exist by then.
vi.mock(import('~/domain/changes/withChanges'), async (original) => {
  const real = await original();
  const withChanges: typeof real.withChanges = (names, ...versions) => {
    for (const [field, name] of Object.entries(names)) if (name) named.add(field);
    return real.withChanges(names, ...versions);
  };
  return { ...real, withChanges };
});

test.each(records)('two members at one record: %s', async (_, { read, open, entered, told }) => {
  const [mine, his, elsewhere] = entered;
  const begin = async () => {
    const { world, client } = startSession({ as: 'owner', customer: 1 });
    await client.loadToken();
    const missing = async (changes: Changes) => {
      const stored: Changes = { ...(await read(world)) };
      // Gives the fields whose stored value differs from the wanted one, so an empty list means
      // that all of them have been saved.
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

  // Also where the first is still being saved: on one phone, by who has gone on to the next page.
  const atOnce = await begin();
  await Promise.all([atOnce.hisSave(elsewhere), atOnce.mySave(mine)]);
  expect(await atOnce.missing({ ...elsewhere, ...mine })).toEqual([]);

  // Here both change the same thing. The later save has to fail and name what has changed, and his
  // value has to stand.
  const together = await begin();
  await together.hisSave(his);
  await expect(together.mySave(mine)).rejects.toThrow(`Bu arada değişti: ${told}. Yazılanı`);
  expect(await together.missing(his)).toEqual([]);
  // The same save goes through the second time: whoever has been told of the other change and
  // saves again means to replace it.
  await together.mySave(mine);
  expect(await together.missing(mine)).toEqual([]);
});

/** Read as the answers to a form, which are only those that somebody has given. */
const FILLED_FORMS = ['JobFormRepository.save', 'OrderOpsRepository.updateWorkItem'];

test('what has a name in a record is also read and sent', async () => {
  const { world, client, network } = startSession({ as: 'owner', customer: 1 });
  await client.loadToken();
  const sent: string[] = [];
  network.intercept = async (request) => {
    if (request.method === 'GET') return undefined;
    sent.push(await request.text());
    // The refusal keeps the backend from storing anything, so every opening starts from the same
    // record and the bodies can be compared.
    return new Response('', { status: 422 });
  };
  const lacking: string[] = [];
  for (const [record, { read, open }] of records) {
    const sentWith = async (changes: Changes) => {
      sent.length = 0;
      const save = await open(world);
      await save(changes).catch((error) => {
        // Whoever stumbles over it has looked at it.
        if (error instanceof TypeError) sent.push(error.message);
      });
      return sent.join();
    };
    named.clear();
    // A save without changes runs first: it fills `named` through the mock, and its body is what
    // the later ones are measured against.
    const usual = await sentWith({});
    const stored = await read(world);
    for (const field of named) {
      if (!(field in stored) && !FILLED_FORMS.includes(record)) lacking.push(`${record}: ${field} is not read`);
      // Stands in no field.
      const odd = Temporal.Instant.fromEpochMilliseconds(0);
      // A field that is left out of the body gives the same text as the usual save. A value that
      // makes the code throw a TypeError gives other text, and counts as used.
      if ((await sentWith({ [field]: odd })) === usual) lacking.push(`${record}: ${field} is not sent`);
    }
  }
  expect(lacking).toEqual([]);
});
