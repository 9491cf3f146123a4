/*
 * Plays typing against a faked clock to show that a later key starts the two seconds of calm anew.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { quiet } from './quiet';

test('it is quiet once nobody has typed for a while', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'performance', 'requestIdleCallback'] });
  onTestFinished(() => void vi.useRealTimers());
  let isQuiet = false;
  await userEvent.keyboard('a');
  const waiting = quiet().then(() => {
    isQuiet = true;
  });
  await vi.advanceTimersByTimeAsync(1_500);
  await userEvent.keyboard('b');
  await vi.advanceTimersByTimeAsync(1_500);
  // Three seconds have passed since the first key, but only 1.5 since the second.
  expect(isQuiet).toBe(false);
  await vi.advanceTimersByTimeAsync(1_500);
  await waiting;
});
