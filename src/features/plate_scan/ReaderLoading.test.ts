import { expect, onTestFinished, test, vi } from 'vitest';
import { ReaderLoading } from './ReaderLoading';

test('a reader that could not be had is asked for again now and then, until it is there or the scanner gone', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const warmUp = vi.fn(async () => {}).mockRejectedValueOnce(new Error('offline'));
  const open = () => new ReaderLoading({ warmUp, read: async () => [], close() {} });
  const loading = open();
  const finished = loading.finish();
  await vi.advanceTimersByTimeAsync(4_000);
  expect([warmUp.mock.calls.length, loading.state]).toEqual([1, expect.stringContaining('elle yazın')]);
  await vi.advanceTimersByTimeAsync(4_000);
  await finished;
  expect([warmUp.mock.calls.length, loading.state]).toEqual([2, undefined]);

  warmUp.mockReset().mockRejectedValue(new Error('offline'));
  const left = open();
  void left.finish();
  await vi.advanceTimersByTimeAsync(1_000);
  left.dispose();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(warmUp).toHaveBeenCalledTimes(1);
});
