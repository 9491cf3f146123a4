import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { StateController } from '~/core/container';
import { KeptWorker } from './KeptWorker';

/** The files that a worker needs, as they come to the phone. */
class PlayedFiles {
  readonly progress = new StateController<number | undefined>(undefined);
  bring = async () => {};
}

/** Answers each task with `answers`, until it dies. */
class PlayedWorker {
  static readonly all: PlayedWorker[] = [];
  static loads = true;
  onmessage: ((event: { data: { id?: number; output?: string; error?: unknown } }) => void) | undefined;
  onerror: ((event: { message: string }) => void) | undefined;
  answers = PlayedWorker.loads;
  ended = false;

  constructor() {
    PlayedWorker.all.push(this);
  }
  postMessage({ id, input = 'nothing' }: { id: number; input?: string }) {
    if (this.answers) queueMicrotask(() => this.onmessage?.({ data: { id, output: `${input} read` } }));
  }
  terminate() {
    this.ended = true;
  }
}

const keep = (files = new PlayedFiles()) => {
  const start = () => new PlayedWorker() as unknown as Worker;
  return new KeptWorker<string, string>({ name: 'The reader', start, files });
};

beforeEach(() => {
  PlayedWorker.all.length = 0;
  PlayedWorker.loads = true;
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

test.each([
  ['crashes', (worker: PlayedWorker) => worker.onerror?.({ message: 'out of memory' }), 'out of memory'],
  ['fails', (worker: PlayedWorker) => worker.onmessage?.({ data: { id: 1, error: new Error('bad') } }), 'bad'],
  ['dies in silence', () => vi.advanceTimersByTime(20_000), 'does not answer'],
])('a worker that %s fails what it was doing; the next task gets a new one', async (_, strike, message) => {
  const reader = keep();
  await reader.open();
  const [worker] = PlayedWorker.all;
  worker!.answers = false;
  const reading = reader.carryOut('frame', []);
  const failure = expect(reading).rejects.toThrow(message);
  await vi.advanceTimersByTimeAsync(0);
  strike(worker!);
  await failure;

  expect(await reader.carryOut('frame', [])).toBe('frame read');
  expect(PlayedWorker.all.map(({ ended }) => ended)).toEqual([true, false]);
});

test('a worker that dies while it loads is not waited for for ever', async () => {
  PlayedWorker.loads = false;
  const reader = keep();
  const failure = expect(reader.open()).rejects.toThrow('does not answer');
  await vi.advanceTimersByTimeAsync(60_000);
  await failure;
  PlayedWorker.loads = true;
  expect(await reader.carryOut('frame', [])).toBe('frame read');
});

test('a task that stands in a queue is given its time once its turn has come', async () => {
  const reader = keep();
  await reader.open();
  const [worker] = PlayedWorker.all;
  worker!.answers = false;
  const readings = [reader.carryOut('first', []), reader.carryOut('second', [])];
  await vi.advanceTimersByTimeAsync(15_000);
  worker!.onmessage?.({ data: { id: 1, output: 'first read' } });
  await vi.advanceTimersByTimeAsync(15_000);
  worker!.onmessage?.({ data: { id: 2, output: 'second read' } });
  expect(await Promise.all(readings)).toEqual(['first read', 'second read']);
});

test('a worker that goes on may take minutes; once it says nothing any more, it is given up as soon as any other', async () => {
  const reader = keep();
  await reader.open();
  const [worker] = PlayedWorker.all;
  worker!.answers = false;
  const failure = expect(reader.carryOut('photograph', [])).rejects.toThrow('does not answer');
  for (let step = 0; step < 20; step++) {
    await vi.advanceTimersByTimeAsync(19_000);
    worker!.onmessage?.({ data: {} });
  }
  expect(worker!.ended).toBe(false);
  await vi.advanceTimersByTimeAsync(20_000);
  await failure;
});

test('a download may take minutes, says how far it is, and is left to itself when nobody waits any more', async () => {
  const files = new PlayedFiles();
  let arrive = () => {};
  files.bring = () => new Promise((resolve) => (arrive = resolve));
  const reader = keep(files);
  const opened = reader.open();
  files.progress.state = 0.2;
  const heard: number[] = [];
  const warm = reader.warmUp((part) => heard.push(part));
  await vi.advanceTimersByTimeAsync(300_000);
  files.progress.state = 0.9;
  reader.close();
  await vi.advanceTimersByTimeAsync(100_000);
  void reader.open();
  arrive();
  await Promise.all([opened, warm]);
  expect([heard, PlayedWorker.all.length]).toEqual([[0.2, 0.9], 1]);
});

test('what cannot be downloaded costs no worker, and is asked for again', async () => {
  const files = new PlayedFiles();
  files.bring = vi.fn(async () => {}).mockRejectedValueOnce(new TypeError('Failed to fetch'));
  const reader = keep(files);
  await expect(reader.open()).rejects.toThrow('Failed to fetch');
  expect(PlayedWorker.all).toHaveLength(0);
  expect(await reader.carryOut('frame', [])).toBe('frame read');
});

test('the worker outlives a short pause between two tasks, and no long one', async () => {
  const reader = keep();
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
