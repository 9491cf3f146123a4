/*
 * Drives a `SharedReader` with a played worker and played downloads under fake timers, so that
 * minutes of waiting pass at once. The tests follow the worker through its life: loading, reading,
 * dying, being replaced, and ending some time after the last user has closed it.
 * `PlayedWorker.all` collects each worker that was started, which shows how many there were and
 * which have been terminated.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { StateController } from '~/core/container';
import { type ReadingAnswer, type ReadingTask, SharedReader } from './SharedReader';

/**
 * Nothing looks into it: it only has to be something other than a Blob.
 */
const frame = {} as VideoFrame;

/** The files that a worker needs, as they come to the phone. */
class PlayedFiles {
  readonly progress = new StateController<number | undefined>(undefined);
  bring = async () => {};
}

/** Answers each task with `answers`, until it dies. */
class PlayedWorker {
  static readonly all: PlayedWorker[] = [];
  static loads = true;
  onmessage: ((event: { data: ReadingAnswer }) => void) | undefined;
  onerror: ((event: { message: string }) => void) | undefined;
  /**
   * Copied when the worker starts, so a later change of `loads` counts for new workers only.
   */
  answers = PlayedWorker.loads;
  ended = false;

  constructor() {
    PlayedWorker.all.push(this);
  }
  postMessage({ id }: ReadingTask) {
    const lines = [{ text: '34 ABC 123', box: { left: 0, top: 0, right: 1, bottom: 1 } }];
    // Answers only after `postMessage` has returned, as a real worker would.
    if (this.answers) queueMicrotask(() => this.onmessage?.({ data: { id, lines } }));
  }
  terminate() {
    this.ended = true;
  }
}

beforeEach(() => {
  // The list is static and would otherwise carry workers over from the test before.
  PlayedWorker.all.length = 0;
  PlayedWorker.loads = true;
  vi.stubGlobal('Worker', PlayedWorker);
  vi.useFakeTimers();
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test.each([
  ['crashes', (worker: PlayedWorker) => worker.onerror?.({ message: 'out of memory' }), 'out of memory'],
  [
    'fails',
    (worker: PlayedWorker) => worker.onmessage?.({ data: { id: 1, lines: [], error: new Error('bad') } }),
    'bad',
  ],
  ['dies in silence', () => vi.advanceTimersByTime(20_000), 'does not answer'],
])('a worker that %s fails what it was reading; the next picture gets a new one', async (_, strike, message) => {
  const reader = new SharedReader(new PlayedFiles());
  await reader.open();
  const [worker] = PlayedWorker.all;
  // Only now, as `open` itself waits for an answer.
  worker!.answers = false;
  const reading = reader.read(frame, 'plates');
  // Attached before the worker is struck, so that the rejection never goes unhandled.
  const failure = expect(reading).rejects.toThrow(message);
  // Lets the picture reach the worker first; otherwise the blow could come before there is
  // anything to fail.
  await vi.advanceTimersByTimeAsync(0);
  strike(worker!);
  await failure;

  expect(await reader.read(frame, 'plates')).toHaveLength(1);
  // The broken worker was terminated, and the one that took its place still runs.
  expect(PlayedWorker.all.map(({ ended }) => ended)).toEqual([true, false]);
});

test('a worker that dies while it loads is not waited for for ever', async () => {
  PlayedWorker.loads = false;
  const reader = new SharedReader(new PlayedFiles());
  const failure = expect(reader.open()).rejects.toThrow('does not answer');
  await vi.advanceTimersByTimeAsync(60_000);
  await failure;
  PlayedWorker.loads = true;
  expect(await reader.read(frame, 'plates')).toHaveLength(1);
});

test('a download may take minutes, says how far it is, and is left to itself when nobody waits any more', async () => {
  const files = new PlayedFiles();
  let arrive = () => {};
  // The download stays pending until the test calls `arrive`.
  files.bring = () => new Promise((resolve) => (arrive = resolve));
  const reader = new SharedReader(files);
  const opened = reader.open();
  files.progress.state = 0.2;
  const heard: number[] = [];
  const warm = reader.warmUp((part) => heard.push(part));
  // Five minutes, far more than the 60 seconds after which a silent worker has failed in the test
  // above: the download must not count towards that limit.
  await vi.advanceTimersByTimeAsync(300_000);
  files.progress.state = 0.9;
  reader.close();
  await vi.advanceTimersByTimeAsync(100_000);
  // Somebody comes back before the files have arrived. This must join the loading under way, as
  // the single worker counted below shows.
  void reader.open();
  arrive();
  await Promise.all([opened, warm]);
  // The 0.2 was set before `warmUp` was called, so a listener also hears how far the download
  // already was.
  expect([heard, PlayedWorker.all.length]).toEqual([[0.2, 0.9], 1]);
});

test('what cannot be downloaded costs no worker, and is asked for again', async () => {
  const files = new PlayedFiles();
  // Only the first call fails; later ones use the function that succeeds.
  files.bring = vi.fn(async () => {}).mockRejectedValueOnce(new TypeError('Failed to fetch'));
  const reader = new SharedReader(files);
  await expect(reader.open()).rejects.toThrow('Failed to fetch');
  expect(PlayedWorker.all).toHaveLength(0);
  expect(await reader.read(frame, 'plates')).toHaveLength(1);
});

test('the worker outlives a short pause between two scans, and no long one', async () => {
  const reader = new SharedReader(new PlayedFiles());
  await reader.open();
  reader.close();
  vi.advanceTimersByTime(50_000);
  await reader.open();
  // The 50 seconds closed and these 100 open must not add up: opening again calls off the end that
  // closing had set in motion.
  vi.advanceTimersByTime(100_000);
  expect(PlayedWorker.all.map(({ ended }) => ended)).toEqual([false]);
  reader.close();
  // Now nobody has it open, and the same 100 seconds end the worker.
  vi.advanceTimersByTime(100_000);
  expect(PlayedWorker.all.map(({ ended }) => ended)).toEqual([true]);
});
