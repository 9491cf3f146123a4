/*
 * Tries `lookFirst` and `seekAmong` on a server that ignores idempotency keys, alone and beneath
 * `CreateOnce` and `newEachWish`. Each request, whether it creates or loads, uses up one entry of
 * `line`, and succeeds when none is left. The tests then compare `texts()`, which leaves out the
 * note that was there from the start.
 */
import { expect, test } from 'vitest';
import { HttpError } from '../network/HttpError';
import { CreateOnce } from './CreateOnce';
import { lookFirst, seekAmong } from './lookFirst';
import { newEachWish } from './newEachWish';

interface Note {
  readonly id: number;
  readonly text: string;
}

const refusal = new HttpError('badResponse', { status: 422 });

/** A server that knows no keys, with a note that says "Ali" already. The line is as given for one request after another. */
function server(...line: ('lost' | 'down' | 'refused')[]) {
  const notes: Note[] = [{ id: 1, text: 'Ali' }];
  // A copy, so that notes made later are not among the known ones and can be found.
  const shown = [...notes];
  const ask = <T>(answer: () => T): T => {
    const fate = line.shift();
    if (fate === 'refused') throw refusal;
    // With 'down' nothing is written; with 'lost' the answer is worked out first, and the error
    // follows below.
    const reply = fate === 'down' ? undefined : answer();
    if (fate || reply === undefined) throw new HttpError('connectionError');
    return reply;
  };
  const create = async (text: string) =>
    ask(() => {
      const note = { id: notes.length + 1, text };
      notes.push(note);
      return note;
    });
  const seek = seekAmong({
    known: () => shown,
    load: async () => ask(() => [...notes]),
    isOf: (note: Note, text: string) => note.text === text,
  });
  return { create: lookFirst(create, seek), notes, texts: () => notes.slice(1).map(({ text }) => text) };
}

const update = (notes: Note[]) => async (made: Note, text: string) => {
  const changed = { ...made, text };
  notes[notes.findIndex(({ id }) => id === made.id)] = changed;
  return changed;
};

test('a record whose reply was lost is found at once, and not taken for its twin', async () => {
  const { create, texts } = server('lost');
  // Both notes say "Ali", but id 1 was known before the attempt, so the look gives id 2.
  expect(await create('Ali', 'a')).toEqual({ id: 2, text: 'Ali' });
  expect(texts()).toEqual(['Ali']);
});

// The second 'down' hits the look after the failed creation; a refusal is not followed by a look,
// so one entry is enough.
test.each([
  ['arrived', ['lost', 'down'] as const],
  ['not arrived', ['down', 'down'] as const],
  ['been refused', ['refused'] as const],
])('after an attempt that has %s, the next one leaves one record, as it was typed last', async (_, line) => {
  const { create, notes, texts } = server(...line);
  const once = new CreateOnce({ create, update: update(notes) });
  await expect(once.save('Ali')).rejects.toBeInstanceOf(HttpError);
  expect(await once.save('Ali Usta')).toMatchObject({ text: 'Ali Usta' });
  expect(texts()).toEqual(['Ali Usta']);
});

test('nothing is sent again until somebody could look', async () => {
  // 'lost' stores the note, then one 'down' hits the look of the first call and the other that of
  // the second. The third call looks again and finds the note.
  const { create, texts } = server('lost', 'down', 'down');
  const wish = newEachWish(create);
  for (const _ of [1, 2]) await expect(wish('Ali')).rejects.toBeInstanceOf(HttpError);
  await wish('Ali');
  expect(texts()).toEqual(['Ali']);
  // The former wish has been fulfilled, so the same text now makes a second note.
  await wish('Ali');
  expect(texts()).toEqual(['Ali', 'Ali']);
});

test('who asks for the same while it is on its way gets the same', async () => {
  const { create, texts } = server();
  const wish = newEachWish(create);
  const [one, other] = await Promise.all([wish('Ali'), wish('Ali')]);
  expect(one).toBe(other);
  expect(texts()).toEqual(['Ali']);
});
