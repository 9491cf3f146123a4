import { expect, onTestFinished, test, vi } from 'vitest';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { AppClock } from '~/core/utils/AppClock';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { signIn, startSession } from '~/testing/session';
import { keepFresh } from './keepFresh';

const HOURS = 3_600_000;

test('coming back after a minute and a new day have everything read anew; while it is hidden, the app asks for nothing', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const begin = Temporal.Instant.from('2026-12-31T20:00:00+03:00');
  const startedAt = Date.now();
  onTestFinished(AppClock.replace(() => begin.add({ milliseconds: Date.now() - startedAt })));
  const { container, phone, world } = await signIn('owner');
  onTestFinished(keepFresh(container));
  const pass = async (ms: number) => {
    await vi.advanceTimersByTimeAsync(ms);
    return container.read(dataVersionProvider);
  };

  phone.resume();
  expect(await pass(59_000)).toBe(1);
  phone.hide();
  phone.resume();
  expect(await pass(1_000)).toBe(1);
  phone.resume();
  expect(await pass(0)).toBe(2);

  expect(await pass(4 * HOURS - 61_000)).toBe(2);
  expect(await pass(1_000)).toBe(3);
  expect(await pass(23 * HOURS)).toBe(3);

  world.requests.length = 0;
  phone.hide();
  expect(await pass(48 * HOURS)).toBe(3);
  expect(world.requests).toEqual([]);
  phone.resume();
  expect(await pass(0)).toBe(4);
  await vi.waitFor(() => expect(world.requests.map(({ path }) => path)).toEqual(['/api/auth/me']));
});

test('a sign-in on another phone is known of once the app is back', async () => {
  const { container, phone, world } = startSession({ customer: 1 });
  onTestFinished(keepFresh(container));
  const others = () => container.read(customerSessionProvider).account?.otherSessions;
  await vi.waitFor(() => expect(others()).toBe(0));
  world.customerTokens.set('mst_other', 1);
  phone.resume();
  await vi.waitFor(() => expect(others()).toBe(1));
});
