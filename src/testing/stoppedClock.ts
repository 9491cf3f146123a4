import { onTestFinished, vi } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';

/** A clock that goes on only when the test says so, by so many seconds, and everything that ticks by it. */
export function stoppedClock(): (seconds: number) => void {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const start = Temporal.Now.instant();
  let passed = 0;
  const giveClockBack = AppClock.replace(() => start.add({ seconds: passed }));
  onTestFinished(() => {
    giveClockBack();
    vi.useRealTimers();
  });
  return (seconds) => {
    passed += seconds;
    vi.advanceTimersByTime(seconds * 1_000);
  };
}
