/*
 * Puts `takes` between a client and servers made up here, to see that a step is done once even
 * when replies get lost. `step` refuses a repetition and logs what was sent and looked up, while
 * `album` would store the same photo twice. `takes` keeps its doubts and running requests outside
 * the single call, so several calls in a test build on each other, and their order matters.
 */
import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { Repetition } from '~/core/network/repeatLost';
import { AppClock } from '~/core/utils/AppClock';
import { sendByFetch } from '~/testing/sendByFetch';
import { createHttpClient } from './createHttpClient';
import { takes } from './takes';

beforeEach(() => {
  // One pause of no length, so that the repetition after a lost attempt follows at once.
  Repetition.pausesMs = [0];
});

/** What becomes of the step on its way to the server, one attempt after the other. */
type Fate = 'arrives' | 'is lost' | 'loses its reply';

/** A server that takes a step once, and refuses it from then on. */
function step(...fates: Fate[]) {
  const log: string[] = [];
  let isDone = false;
  const client = createHttpClient({
    baseURL: 'http://host',
    interceptors: [],
    transport: sendByFetch(async () => {
      const fate = fates.shift() ?? 'arrives';
      log.push('sent');
      // Lost on the way there: `isDone` stays false, and a look finds nothing.
      if (fate === 'is lost') throw new TypeError('Failed to fetch');
      // Keeps the step under way for a moment, so that a second tap meets the first one still
      // running.
      await new Promise((resolve) => setTimeout(resolve, 20));
      // The reply is made before `isDone` changes: the first arrival gets the record, later ones
      // the refusal.
      const reply = isDone ? Response.json({ message: 'Zaten yapıldı.' }, { status: 422 }) : Response.json({ id: 1 });
      isDone = true;
      // The step is done, yet the sender sees the same error as if it had never arrived. Only a
      // look can tell the two apart.
      if (fate === 'loses its reply') throw new TypeError('Failed to fetch');
      return reply;
    }),
  });
  const find = async () => {
    log.push('looked');
    return isDone && { id: 1 };
  };
  // A new address for each step keeps it clear of what `takes` remembers of the others.
  const url = `/${crypto.randomUUID()}`;
  return { log, take: () => client.post(url, { photo: 1 }, takes(find)).then(({ data }) => data) };
}

// After a lost attempt comes a look. If it finds the record, that is the answer and nothing more
// is sent; if not, the step is sent again.
test.each<[Fate[], string[]]>([
  [['arrives'], ['sent']],
  [['is lost'], ['sent', 'looked', 'sent']],
  [['loses its reply'], ['sent', 'looked']],
  [
    ['is lost', 'loses its reply'],
    ['sent', 'looked', 'sent', 'looked'],
  ],
])('a step that %s is taken once, and told as done', async (fates, steps) => {
  const { log, take } = step(...fates);
  expect(await take()).toEqual({ id: 1 });
  expect(log).toEqual(steps);
});

test('only a refusal that follows a lost reply leaves a doubt', async () => {
  const { log, take } = step();
  await take();
  await expect(take()).rejects.toMatchObject({ status: 422 });
  // The first reply has settled the matter, so the second call starts without a doubt: its refusal
  // is passed on, with no look before or after.
  expect(log).toEqual(['sent', 'sent']);
});

test('two taps take one step, although the page of the first has gone', async () => {
  const { log, take } = step();
  expect(await Promise.all([take(), take()])).toEqual([{ id: 1 }, { id: 1 }]);
  expect(log).toEqual(['sent']);
});

test('a look that is turned away at the door leaves the doubt', async () => {
  const { network, upload, photos } = album();
  network.isDown = true;
  await expect(upload('a')).rejects.toMatchObject({ kind: 'connectionError' });
  network.isDown = false;
  network.turnsAway = true;
  // The photo is stored since the first attempt, but the look can't say so. Nothing is sent, and
  // the doubt has to outlive this error, or the next upload would store a second copy.
  await expect(upload('a')).rejects.toMatchObject({ status: 429 });
  network.turnsAway = false;
  await upload('a');
  expect(photos).toEqual(['a']);
});

test('whoever asks again later, with the same file, hears what came of the first attempt', async () => {
  const { network, upload, photos } = album();
  network.isDown = true;
  await expect(upload('a')).rejects.toMatchObject({ kind: 'connectionError' });
  network.isDown = false;
  await upload('a');
  // Nothing is in doubt about this content, so it is sent without a look.
  await upload('b');
  expect(photos).toEqual(['a', 'b']);
});

test.each([
  [1, ['a']],
  [60, ['a', 'a']],
])('%i minutes later, the same photo beside the first is %j', async (minutes, stored) => {
  const { network, upload, photos } = album();
  network.isDown = true;
  await expect(upload('a')).rejects.toMatchObject({ kind: 'connectionError' });
  network.isDown = false;
  const later = AppClock.now().add({ minutes });
  onTestFinished(AppClock.replace(() => later));
  // One photo is stored by now, so this call's `find` skips it. After 1 minute the doubt still
  // holds the `find` of the first attempt, which sees the photo, and nothing is sent. After 60
  // minutes, past the limit of 10, the new `find` takes over, sees no photo beyond the first, and
  // a second one is stored.
  await upload('a', photos.length);
  expect(photos).toEqual(stored);
});

/** It stores what arrives, while neither replies nor looks get through. */
function album() {
  const network = { isDown: false, turnsAway: false };
  const photos: string[] = [];
  const client = createHttpClient({
    baseURL: 'http://host',
    interceptors: [],
    transport: sendByFetch(async (input, init) => {
      const form = await new Request(input, init).formData();
      // Stored before the network is checked: when it is down, only the reply is lost.
      photos.push(await new Response(form.get('file')).text());
      if (network.isDown) throw new TypeError('Failed to fetch');
      return Response.json({});
    }),
  });
  const upload = (content: string, known = 0) => {
    // Each upload builds its form and blob anew, so a repetition can be recognised only by what
    // they contain, not by the object.
    const form = new FormData();
    form.append('file', new Blob([content]), 'foto.jpg');
    const find = async () => {
      if (network.isDown) throw new HttpError('connectionError');
      if (network.turnsAway) throw new HttpError('badResponse', { status: 429 });
      return photos.slice(known).includes(content);
    };
    return client.post('/photos', form, takes(find));
  };
  return { network, upload, photos };
}
