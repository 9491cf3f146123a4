/*
 * Takes letters through sending, failing, restarting and ending, with the office's answers given
 * by hand so that a test chooses the moment. A test sends a letter, waits with `arrived` until the
 * office has it, then accepts or refuses it and checks the state, the store and what was told. The
 * `stored` map can be handed to a second `start`, which then plays the next run of the app or
 * another window.
 */
import { expect, onTestFinished, test } from 'vitest';
import { installPlatform } from '~/platform';
import { BrowserOtherWindows } from '~/platform/otherWindows';
import { type Work, WorkInFlight } from './WorkInFlight';

interface Letter extends Work {
  readonly text: string;
}

const letter = (uuid: string, changes: Partial<Letter> = {}): Letter => ({ uuid, text: uuid, ...changes });

/** Letters, the phone that keeps them, and an office that answers when it is told to. */
function start(stored = new Map<string, Letter>()) {
  const office = new Map<string, { accept: () => void; refuse: (error: Error) => void }>();
  const told: string[] = [];
  const phone = { isFull: false };
  const work = new WorkInFlight<Letter, string>({
    store: {
      load: async () => [...stored.values()],
      save: async (kept) => {
        // Thrown inside an async function, this becomes a rejected promise, which `WorkInFlight`
        // turns into `unkept` instead of stopping the sending.
        if (phone.isFull) throw new Error('full');
        stored.set(kept.uuid, kept);
      },
      delete: async ({ uuid }) => void stored.delete(uuid),
    },
    unsentIn: () => ['mektup', 1],
    send: async (sent, note) => {
      // Both notes build on `sent`, not on each other: 'a' becomes 'a, stamped' and later 'a,
      // read', never 'a, stamped, read'.
      await note({ ...sent, text: `${sent.text}, stamped` });
      // The letter reaches `office` only after the first note has settled, so `arrived` also means
      // that the stamped text is in the state and its writing has been tried.
      const answer = new Promise<void>((accept, refuse) => office.set(sent.uuid, { accept, refuse }));
      await answer;
      await note({ ...sent, text: `${sent.text}, read` });
      return `reply to ${sent.uuid}`;
    },
    onSent: (reply) => told.push(reply),
    onFailedUnseen: (_, { uuid, unkept }) => told.push(`${uuid} failed${unkept ? ', and is nowhere else' : ''}`),
  });
  const arrived = (uuid: string) => expect.poll(() => office.has(uuid)).toBe(true);
  return { work, office, stored, told, arrived, phone };
}

const page = { mounted: true };

test('several go out at once; one that is being sent is neither sent twice nor changed', async () => {
  const { work, office, told, arrived, stored } = start();
  const first = work.send(letter('a'), page);
  // `toBe` asks for the very same promise: a repeated `send` joins the one under way, and its
  // other text is ignored.
  expect(work.send(letter('a', { text: 'other' }))).toBe(first);
  void work.send(letter('b'));
  work.keep(letter('a', { text: 'other' }));
  await arrived('a');
  await arrived('b');
  expect(work.find('a')).toEqual({ uuid: 'a', text: 'a, stamped', sending: true });
  office.get('b')?.accept();
  office.get('a')?.accept();
  expect(await first).toBe('reply to a');
  // This comes after the end: the uuid is remembered as over, so a late draft can't bring the
  // letter back into the state or the store.
  work.keep(letter('a', { text: 'late' }));
  expect([told, work.state, stored.size]).toEqual([['reply to b', 'reply to a'], [], 0]);
});

test('a failure is told by the page that waits for it, or by the app once that has closed', async () => {
  const { work, office, told, arrived } = start();
  const closing = { mounted: true };
  const outcomes = [work.send(letter('a'), page), work.send(letter('b'), closing)];
  await arrived('a');
  await arrived('b');
  // Whether a page is there is read when the failure arrives, not when the sending begins, so
  // closing it now is early enough for 'b' to be told by the app.
  closing.mounted = false;
  for (const { refuse } of office.values()) refuse(new Error('no'));
  expect(await Promise.allSettled(outcomes)).toMatchObject([{ status: 'rejected' }, { status: 'rejected' }]);
  expect(told).toEqual(['b failed']);
  // A failed letter keeps the text of its last note, so a new attempt can go on from 'a, stamped'.
  expect(work.state).toMatchObject([{ text: 'a, stamped', sending: false }, { sending: false }]);
});

test('what the phone could not write down is sent all the same, and called so until it is there', async () => {
  const { work, office, told, arrived, phone } = start();
  phone.isFull = true;
  const outcome = work.send(letter('a'));
  await arrived('a');
  office.get('a')?.refuse(new Error('no'));
  await expect(outcome).rejects.toThrow('no');
  expect(told).toEqual(['a failed, and is nowhere else']);
  phone.isFull = false;
  // The letter goes in with `unkept: true`; the successful save is what turns it to false.
  await work.keep(work.find('a')!);
  expect(work.find('a')).toMatchObject({ text: 'a, stamped', unkept: false });
});

test('the next start goes on with what was being sent, and leaves the rest to the member', async () => {
  const { work, stored, arrived } = start();
  work.keep(letter('draft'));
  void work.send(letter('a'));
  await arrived('a');

  // The copy cuts the two runs apart: what the first one still writes or deletes does not reach
  // the second.
  const next = start(new Map(stored));
  await next.arrived('a');
  next.office.get('a')?.accept();
  await expect.poll(() => next.told).toEqual(['reply to a']);
  expect(next.work.state).toEqual([letter('draft', { sending: false })]);
});

test('once the member has gone, nothing takes a further step or is told', async () => {
  const { work, office, told, arrived } = start();
  const outcome = work.send(letter('a'));
  await arrived('a');
  work.dispose();
  // The accepted answer lets `send` run on to its second note, and that is where it is stopped
  // with 'cancel'.
  office.get('a')?.accept();
  await expect(outcome).rejects.toThrow('cancel');
  expect(told).toEqual([]);
});

test('what another window has finished is over here as well, but for what is on its way from both', async () => {
  const stored = new Map(['sent', 'dropped', 'both'].map((uuid) => [uuid, letter(uuid)]));
  const here = start(stored);
  // Without this wait, `send` could run before the stored letters are in the state, and the load
  // would then put a second 'both' beside the one being sent.
  await here.work.loaded;
  const outcome = here.work.send(letter('both'));
  // A `WorkInFlight` subscribes to whatever `platform.otherWindows` is when it is built, so `here`
  // listens on the earlier one and `there` on this one.
  onTestFinished(installPlatform({ otherWindows: new BrowserOtherWindows() }));
  const there = start(stored);
  await there.work.loaded;

  there.work.drop(letter('dropped'));
  for (const uuid of ['both', 'sent']) {
    void there.work.send(letter(uuid));
    await there.arrived(uuid);
    there.office.get(uuid)?.accept();
  }
  // 'dropped' and 'sent' go because of the news from `there`; 'both' was finished there too, but
  // stays while `here` is sending it.
  await expect.poll(() => here.work.state.map(({ uuid }) => uuid)).toEqual(['both']);
  await here.work.keep(letter('sent', { text: 'typed late' }));
  expect([here.work.find('sent'), stored.has('sent')]).toEqual([undefined, false]);
  here.office.get('both')?.accept();
  expect(await outcome).toBe('reply to both');
});
