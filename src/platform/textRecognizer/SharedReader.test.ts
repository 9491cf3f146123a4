import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type ReadingAnswer, type ReadingTask, SharedReader } from './SharedReader';

const frame = {} as VideoFrame;

/** Answers each task with `answers`, until it dies. */
class PlayedWorker {
  static readonly all: PlayedWorker[] = [];
  static loads = true;
  onmessage: ((event: { data: ReadingAnswer }) => void) | undefined;
  onerror: ((event: { message: string }) => void) | undefined;
  answers = PlayedWorker.loads;
  ended = false;

  constructor() {
    PlayedWorker.all.push(this);
  }
  postMessage({ id }: ReadingTask) {
    const lines = [{ text: '34 ABC 123', box: { left: 0, top: 0, right: 1, bottom: 1 } }];
    if (this.answers) queueMicrotask(() => this.onmessage?.({ data: { id, lines } }));
  }
  terminate() {
    this.ended = true;
  }
}

beforeEach(() => {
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
  const reader = new SharedReader();
  await reader.open();
  const [worker] = PlayedWorker.all;
  worker!.answers = false;
  const reading = reader.read(frame, 'plates');
  const failure = expect(reading).rejects.toThrow(message);
  await vi.advanceTimersByTimeAsync(0);
  strike(worker!);
  await failure;

  expect(await reader.read(frame, 'plates')).toHaveLength(1);
  expect(PlayedWorker.all.map(({ ended }) => ended)).toEqual([true, false]);
});

test('a worker that dies while it loads is not waited for for ever', async () => {
  PlayedWorker.loads = false;
  const reader = new SharedReader();
  const failure = expect(reader.open()).rejects.toThrow('does not answer');
  await vi.advanceTimersByTimeAsync(60_000);
  await failure;
  PlayedWorker.loads = true;
  expect(await reader.read(frame, 'plates')).toHaveLength(1);
});

test('the worker outlives a short pause between two scans, and no long one', async () => {
  const reader = new SharedReader();
  await reader.open();
  reader.close();
  vi.advanceTimersByTime(50_000);
  await reader.open();
  vi.advanceTimersByTime(100_000);
  expect(PlayedWorker.all.map(({ ended }) => ended)).toEqual([false]);
  reader.close();
  vi.advanceTimersByTime(100_000);
  expect(PlayedWorker.all.map(({ ended }) => ended)).toEqual([true]);
});
