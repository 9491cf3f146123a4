/*
 * These tests check how loading the text reader retries, what it reports meanwhile, and how a read
 * recovers from failure. Timers are fake, so waits of many seconds pass at once. Each test hands
 * over a stub recognizer whose warm-up or read is steered by hand, then moves the clock past the
 * thresholds.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { ReaderLoading } from './ReaderLoading';

test('a reader that could not be had is asked for again now and then, until it is there or the scanner gone', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const warmUp = vi.fn(async () => {}).mockRejectedValueOnce(new Error('offline'));
  const open = () => new ReaderLoading({ warmUp, read: async () => [], close() {} });
  const loading = open();
  const finished = loading.finish();
  // The first try fails at once and the next comes after 5 seconds, so at 4 seconds there is one
  // call and at 8 there are two.
  await vi.advanceTimersByTimeAsync(4_000);
  expect([warmUp.mock.calls.length, loading.state]).toEqual([1, expect.stringContaining('elle yazın')]);
  await vi.advanceTimersByTimeAsync(4_000);
  await finished;
  expect([warmUp.mock.calls.length, loading.state]).toEqual([2, undefined]);

  // The reset also clears the call count, so the count below belongs to the second loader alone.
  warmUp.mockReset().mockRejectedValue(new Error('offline'));
  const left = open();
  void left.finish();
  await vi.advanceTimersByTimeAsync(1_000);
  left.dispose();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(warmUp).toHaveBeenCalledTimes(1);
});

test('a reader that is on the phone and takes its time is said to get ready, and one that is there at once is not', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const said = async (ms: number) => {
    const warmUp = () => new Promise<void>((resolve) => setTimeout(resolve, ms));
    const loading = new ReaderLoading({ warmUp, read: async () => [], close() {} });
    const heard: (string | undefined)[] = [];
    loading.listen((state) => heard.push(state));
    void loading.finish();
    await vi.advanceTimersByTimeAsync(20_000);
    return heard;
  };
  // At 300 ms the notice due at 500 ms is cancelled; at 15 seconds it is heard, then withdrawn.
  expect([await said(300), await said(15_000)]).toEqual([[], ['Plaka okuyucu hazırlanıyor…', undefined]]);
});

test('a reader that has fallen silent is no longer said to read, and one that has ended is brought again', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const warmUp = vi.fn(async (onDownload?: (part: number) => void) => onDownload?.(1));
  const loading = new ReaderLoading({ warmUp, read: async () => [], close() {} });
  let end = (_: Error) => {};
  const read = loading.read(() => new Promise((_, reject) => (end = reject)));
  await vi.advanceTimersByTimeAsync(4_000);
  expect(loading.state).toBe('Plaka okuyucu hazırlanıyor…');
  // The rejection makes the read warm the reader up once and answer undefined; the frame itself is
  // not read again.
  end(new Error('The text reader does not answer'));
  expect(await read).toBeUndefined();
  expect([warmUp.mock.calls.length, loading.state]).toEqual([1, undefined]);
  expect(await loading.read(async () => 'a frame')).toBe('a frame');
});
