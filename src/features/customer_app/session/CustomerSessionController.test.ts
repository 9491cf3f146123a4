import { expect, onTestFinished, test, vi } from 'vitest';
import { CustomerSessionController } from './CustomerSessionController';

test.each([
  ['fails', () => Promise.reject(new Error('offline')), 0],
  ['hangs', () => new Promise<void>(() => {}), 4_000],
])('a customer is signed out even when the step before %s', async (_, step, wait) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const session = new CustomerSessionController();
  session.state = { account: { id: 12 } };
  session.onSigningOut = () => {
    expect(session.state.account).toBeDefined();
    return step();
  };
  const done = session.signOut();
  await vi.advanceTimersByTimeAsync(wait);
  await done;
  expect(session.state.account).toBeUndefined();
});
