/*
 * Runs `CreateOnce` against small servers in memory, which may write a record before they throw,
 * and looks at what is stored in the end. The failure of one `save` decides the path of the next:
 * while the outcome is open, the same data is repeated under the same key before any change is
 * made; after a refusal it begins afresh. Outcomes are used up in the order of the requests, and a
 * repetition or an update takes one too, so their order has to follow the requests that `save`
 * makes.
 */
import { expect, test } from 'vitest';
import { HttpError, REPEATED } from '../network/HttpError';
import { FormatError, MessageError, StateError } from '../utils/errors';
import { CreateOnce } from './CreateOnce';

/** A server that keeps one record per key, and whose replies are lost or refused in the given order. */
function server(...outcomes: (unknown | undefined)[]) {
  const records = new Map<string, string>();
  const answer = (key: string, name: string, write: boolean) => {
    // Creates and updates draw from the same list; once it is used up, further requests succeed.
    const failure = outcomes.shift();
    // A failure that isn't in `refused` comes after the record was written, as when only the reply
    // is lost. A repeated create arrives with `write` false, so the name that was sent first
    // stays.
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

const conflict = (code?: string) => new HttpError('badResponse', { status: 409, body: { code } });
const lost = new HttpError('receiveTimeout');
const refusal = new HttpError('badResponse', { status: 422 });
const taken = conflict();
const gone = conflict('idempotent_resource_gone');
const worded = new StateError('Ad girin', { cause: refusal });
const local = new MessageError('Telefon eksik');
/**
 * `server` compares by identity: it writes nothing for these very objects, while a new error with
 * the same status would count as one that came after writing.
 */
const refused: Error[] = [refusal, worded, local, taken, gone];

test.each([
  ['its reply was lost', lost],
  ['its reply could not be read', new FormatError('')],
  ['the server broke off', new HttpError('badResponse', { status: 500 })],
  ['its key is in use', conflict('idempotency_in_progress')],
  [
    'it was lost, sent again and not let in',
    new HttpError('badResponse', { status: 429, extra: { [REPEATED]: true } }),
  ],
])('a record whose outcome is unknown is made once: %s', async (_, failure) => {
  // The three outcomes are the create of 'Ali' that fails, its repetition, and the update to 'Ali
  // Usta' on the same key.
  const { once, names } = server(failure, undefined, undefined);
  await expect(once.save('Ali')).rejects.toBe(failure);
  expect(await once.save('Ali Usta')).toMatchObject({ name: 'Ali Usta' });
  expect(names()).toEqual(['Ali Usta']);
});

test.each([
  ['by the server', refusal],
  ['in its words', worded],
  ['before it was sent', local],
  ['for another record', taken],
  ['since its record is gone', gone],
])('what was refused %s is begun anew with what is typed now', async (_, failure) => {
  // Two outcomes are enough, as nothing is repeated: the second `save` creates 'Ali' straight
  // away.
  const { once, names } = server(failure, undefined);
  await expect(once.save('A')).rejects.toBe(failure);
  expect(await once.save('Ali')).toMatchObject({ name: 'Ali' });
  expect(names()).toEqual(['Ali']);
});

test.each([
  ['has arrived after all', true, ['Hasan', 'Fatma']],
  ['never arrived', false, ['Fatma']],
])('who goes on to the next record leaves alone the one that %s', async (_, arrives, names) => {
  const records = new Map<string, string>();
  const once = new CreateOnce({
    create: async (name: string, key) => {
      // The create of 'Hasan' throws in both cases; `arrives` only decides whether its record was
      // written before that.
      if (name === 'Fatma' || arrives) records.set(key, name);
      if (name === 'Hasan') throw lost;
      return key;
    },
    update: async (key, name) => {
      records.set(key, name);
      return key;
    },
    isOther: (sent, name) => sent !== name,
  });
  await expect(once.save('Hasan')).rejects.toBe(lost);
  // `isOther` finds another name, so the open attempt is dropped without being repeated, and
  // 'Fatma' gets a key of her own.
  await once.save('Fatma');
  expect([...records.values()]).toEqual(names);
});

test('a lost attempt that turns out to have been refused does not stand in the way', async () => {
  const { once } = server(lost, refusal, undefined);
  await expect(once.save('A')).rejects.toBe(lost);
  // The repetition of 'A' is refused, which settles it. `save` passes over that refusal and
  // creates 'Ali' within the same call.
  expect(await once.save('Ali')).toMatchObject({ name: 'Ali' });
});

test.each([401, 428, 429])('a lost attempt stays unknown while the server answers %i', async (status) => {
  const closed = new HttpError('badResponse', { status });
  const { once, names } = server(lost, closed, undefined);
  await expect(once.save('Ali')).rejects.toBe(lost);
  // If this answer settled the attempt, the third `save` would take a new key and 'Ali' would be
  // stored twice.
  await expect(once.save('Ali')).rejects.toBe(closed);
  await once.save('Ali');
  expect(names()).toEqual(['Ali']);
});

test('a change that failed is made by the next attempt, on the same record; then a new one begins', async () => {
  const { once, names } = server(lost, undefined, lost, undefined);
  await expect(once.save('A')).rejects.toBe(lost);
  // Here the repetition of 'A' succeeds and the update to 'Ali' is what fails, so the next attempt
  // has only an update left to do.
  await expect(once.save('Ali')).rejects.toBe(lost);
  await once.save('Ali Usta');
  expect(names()).toEqual(['Ali Usta']);
  await once.save('Veli');
  expect(names()).toEqual(['Ali Usta', 'Veli']);
});

test('a change whose reply was lost is taken back when the first text is typed again', async () => {
  const { once, names } = server(lost, undefined, lost, undefined);
  await expect(once.save('Ali')).rejects.toBe(lost);
  await expect(once.save('Veli')).rejects.toBe(lost);
  // Whether 'Veli' was stored is unknown after the lost reply, so an update goes out although
  // 'Ali' is what was created. Comparing with the first text alone would leave 'Veli' there.
  await once.save('Ali');
  expect(names()).toEqual(['Ali']);
});

test('a record that can only be taken back is made anew when something was corrected', async () => {
  const rules: { km: number; active: boolean }[] = [];
  const replies = [lost];
  const once = new CreateOnce({
    create: async (km: number, key) => {
      const rule = { key, km, active: true };
      const known = rules.find((other) => 'key' in other && other.key === key);
      if (!known) rules.push(rule);
      const failure = replies.shift();
      if (failure) throw failure;
      // Gives the stored object itself, so that `update` switches off the entry in `rules`.
      return known ?? rule;
    },
    update: async (rule) => {
      rule.active = false;
      // With no record as the answer, `save` starts over: 120 stays switched off, and 12 is
      // created under a new key.
      return undefined;
    },
  });
  await expect(once.save(120)).rejects.toBe(lost);
  await once.save(12);
  expect(rules).toMatchObject([
    { km: 120, active: false },
    { km: 12, active: true },
  ]);
});

test('an attempt that outlives the app goes on with what was sent, and forgets what was refused', async () => {
  const sent: [string, string][] = [];
  const written: (string | undefined)[] = [];
  const attempt = (outcome: unknown, former?: string) =>
    new CreateOnce<string, string>(
      {
        create: async (name, key) => {
          sent.push([name, key]);
          if (outcome) throw outcome;
          return name;
        },
        update: async (_, name) => name,
      },
      { key: 'k', sent: former, keep: async (name) => void written.push(name) },
    );
  await expect(attempt(lost).save('Ali')).rejects.toBe(lost);
  // A new instance takes the place of the restarted app and gets what was written down last,
  // 'Ali'. It repeats that first and then updates to 'Ali Usta'.
  expect(await attempt(undefined, written.at(-1)).save('Ali Usta')).toBe('Ali Usta');
  await expect(attempt(refusal).save('A')).rejects.toBe(refusal);
  expect(sent).toEqual([
    ['Ali', 'k'],
    ['Ali', 'k'],
    ['A', 'k'],
  ]);
  // A repetition is written down again, hence 'Ali' twice; an update isn't, so 'Ali Usta' is
  // missing. The refusal of 'A' ends with `undefined`.
  expect(written).toEqual(['Ali', 'Ali', 'A', undefined]);
});
