/*
 * Tests the queue with uploads that the test itself ends. `start` gives it an upload that merely
 * parks its promise callbacks in `running`, and `end` settles one of them, so that the queue can
 * be looked at while others are still open. What the queue reports on running empty gathers in
 * `drains` as pairs of uploaded and failed.
 */
import { expect, test } from 'vitest';
import { settled } from '~/testing/settled';
import { PhotoUploadQueue } from './PhotoUploadQueue';

/** A queue whose uploads end when the test says so. */
function start(concurrency?: number) {
  const running = new Map<string, { arrive: () => void; fail: (error: Error) => void }>();
  const drains: number[][] = [];
  const queue = new PhotoUploadQueue<string>(
    (name) => new Promise<void>((arrive, fail) => running.set(name, { arrive, fail })),
    { concurrency, onDrained: (...counts) => drains.push(counts) },
  );
  const end = async (name: string, error?: Error) => {
    const upload = running.get(name)!;
    running.delete(name);
    if (error) upload.fail(error);
    else upload.arrive();
    await settled();
  };
  return { queue, drains, end, running: () => [...running.keys()].join('') };
}

test('as many as allowed are sent at once, in their order; a failed one keeps its place until it is tried again', async () => {
  const { queue, drains, end, running } = start();
  queue.enqueue(['a', 'b', 'c', 'd']);
  expect(running()).toBe('abc');
  const error = new Error('offline');
  await end('b', error);
  // The failure of b frees one of the three places, and d takes it.
  expect(running()).toBe('acd');
  for (const name of 'acd') await end(name);
  expect([queue.items, drains]).toEqual([[{ value: 'b', state: 'failed', error }], [[3, 1]]]);

  queue.enqueue(['e']);
  queue.retryFailed();
  expect(queue.state).toEqual([
    { value: 'b', state: 'uploading' },
    { value: 'e', state: 'uploading' },
  ]);
  await end('e');
  expect(drains).toHaveLength(1);
  await end('b', error);
  // Counting began anew after [3, 1]: since then e was uploaded and b failed again.
  expect([drains.at(-1), queue.failedCount, queue.pendingCount]).toEqual([[1, 1], 1, 0]);
  queue.discardFailed((value) => value === 'b');
  expect(queue.items).toEqual([]);
});

test('what was queued is sent after the queue has ended, without a word', async () => {
  // A concurrency of 0 is raised to 1, so b has to wait for a.
  const { queue, drains, end, running } = start(0);
  let told = 0;
  queue.listen(() => told++);
  queue.enqueue(['a', 'b']);
  queue.dispose();
  const before = told;
  await end('a');
  expect(running()).toBe('b');
  await end('b');
  expect([drains, told]).toEqual([[], before]);
});
