/*
 * Checks when the position of a member on shift is sent and when following stops. The first tests
 * run the pinger alone, with a fake clock and a repository that collects pings; the later ones use
 * a whole session, where sign-in, server answers and returning to the app control it. The number
 * of followers on the simulated phone tells whether it is being followed.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { NetworkStatus } from '~/core/network/NetworkStatus';
import type { MyShiftStatus } from '~/domain/entities/MyShiftStatus';
import type { ShiftPing, ShiftRepository } from '~/domain/repositories/ShiftRepository';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { installMemoryPlatform } from '~/testing/memoryPlatform';
import { startSession } from '~/testing/session';
import { ShiftLocationPinger } from './ShiftLocationPinger';
import { shiftLocationPingerProvider } from './shiftLocationPingerProvider';

const MINUTE = 60_000;
const OPEN: MyShiftStatus = {
  activeShift: { id: '1', userName: 'Emre', startedAt: Temporal.Instant.from('2025-03-14T06:00:00Z') },
};

/** A phone that may be followed, and what arrives of it. */
function begin() {
  // Comes before the pinger is made, so that its timers run on the fake clock.
  vi.useFakeTimers();
  const phone = installMemoryPlatform();
  onTestFinished(() => void vi.useRealTimers());
  phone.location.allowed = 'granted';
  const sent: ShiftPing[] = [];
  // `getMyStatus` reads this field on each call, so a test can replace the answer midway.
  const server = { status: Promise.resolve(OPEN) };
  const shifts: Partial<ShiftRepository> = {
    ping: async (ping) => void sent.push(ping),
    getMyStatus: () => server.status,
  };
  const pinger = new ShiftLocationPinger(() => shifts as ShiftRepository);
  return { pinger, sent, server, location: phone.location, pass: vi.advanceTimersByTimeAsync };
}

test('one position in five minutes, at once after each start, with what the member does', async () => {
  const { pinger, sent, location, pass } = begin();
  // Two starts at once must share one follower, or each move would be reported twice.
  await Promise.all([pinger.start(), pinger.start()]);
  expect(location.followers.size).toBe(1);
  pinger.taskContext = ' Yolda ';
  location.move();
  // The first move is sent at 0. One at 299,999 ms is dropped, and one at 300,000 ms is sent, so
  // the full five minutes are enough.
  await pass(5 * MINUTE - 1);
  location.move();
  expect(sent).toEqual([{ ...location.position, taskContext: 'Yolda' }]);
  await pass(1);
  location.move();
  expect(sent).toHaveLength(2);

  await pass(4 * MINUTE);
  // A ping noted from elsewhere restarts the interval. A minute later, five minutes after the
  // pinger's own last one, the move is still dropped.
  pinger.notePingSent();
  await pass(MINUTE);
  location.move();
  expect(sent).toHaveLength(2);

  // Stopping forgets both the interval and the task: the next move is sent at once and without a
  // context.
  await pinger.stop();
  await pinger.start();
  location.move();
  expect(sent[2]).toMatchObject({ taskContext: undefined });
});

test('a phone that can no longer be followed is asked every five minutes, until the shift ends', async () => {
  const { pinger, sent, location, pass } = begin();
  await pinger.start();
  // After an error the follower is gone, and a second start does not bring it back; from here the
  // timer asks for the position.
  for (const { onError } of location.followers) onError(new Error());
  await pinger.start();
  expect(location.followers.size).toBe(0);
  await pass(5 * MINUTE - 1);
  expect(sent).toHaveLength(0);
  // Fifteen minutes in all, so there were pings at 5, 10 and 15.
  await pass(10 * MINUTE + 1);
  expect(sent).toHaveLength(3);

  // The phone is still looking when the shift ends.
  let found = () => {};
  // Keeps the fourth question open, so that its answer arrives only after the stop. It must then
  // be discarded, and the count stays at three.
  vi.spyOn(location, 'current').mockReturnValue(
    new Promise((resolve) => {
      found = () => resolve(location.position!);
    }),
  );
  await pass(5 * MINUTE);
  await pinger.stop();
  found();
  await pass(20 * MINUTE);
  expect(sent).toHaveLength(3);
});

test('an end of the shift overtakes a start and a question that are still under way', async () => {
  const { pinger, server, location } = begin();
  const starting = pinger.start();
  // The start is still waiting here. If it did not notice the stop, it would begin to follow after
  // the shift had ended.
  await pinger.stop();
  await starting;
  expect(location.followers.size).toBe(0);

  const asking = pinger.syncWithBackend();
  await pinger.stop();
  await asking;
  expect(location.followers.size).toBe(0);

  await pinger.syncWithBackend();
  expect(location.followers.size).toBe(1);
  // A failed question says nothing about the shift, so following goes on. An answer without an
  // active shift, as set next, ends it.
  server.status = Promise.reject(new Error());
  await pinger.syncWithBackend();
  expect(location.followers.size).toBe(1);
  server.status = Promise.resolve({});
  await pinger.syncWithBackend();
  expect(location.followers.size).toBe(0);
});

const closed = 'Vardiyanız kapalı; konum paylaşımı durdu.';

// A 422 or 403 with a message in its body ends the following, whatever else it holds. A 403 whose
// body is mere text does not, nor does a 500, even with the very same message.
test.each([
  [200, {}, 1],
  [422, { message: closed }, 0],
  [422, { message: closed, code: 'shift_closed' }, 0],
  [422, { message: closed, errors: { latitude: ['Konum alanı zorunludur.'] } }, 0],
  [403, { message: 'This action is unauthorized.' }, 0],
  [403, '<html>', 1],
  [500, { message: closed }, 1],
])('after a %i with %j, %i go on following', async (status, body, following) => {
  const { container, phone, network } = startSession({ as: 'employee' });
  const { location } = phone;
  location.allowed = 'granted';
  container.read(shiftLocationPingerProvider);
  await expect.poll(() => location.followers.size).toBe(1);
  network.intercept = () => Response.json(body, { status });
  // Taken before the answer, since the set may be empty afterwards. Its result is true only if the
  // ping was accepted.
  const [follower] = location.followers;
  expect(await follower!.onPosition(location.position!)).toBe(status === 200);
  expect(location.followers.size).toBe(following);
});

test('an open shift goes on with its member, and ends with the session', async () => {
  const { container, phone, world } = startSession({ as: 'employee' });
  const { location } = phone;
  location.allowed = 'granted';
  container.read(shiftLocationPingerProvider);
  const following = () => expect.poll(() => location.followers.size);
  await following().toBe(1);

  // With its token gone, the next ping is refused and the session ends, which ends the following
  // too.
  world.tokens.clear();
  location.move();
  await following().toBe(0);

  const auth = container.read(authControllerProvider.controller);
  await auth.login('emre@aydinoto.example', 'ravelo123');
  await following().toBe(1);
  const leaving = auth.logout();
  // Checked before the logout is awaited: following stops at once, not when the server has
  // answered.
  expect(location.followers.size).toBe(0);
  await leaving;
});

test('a shift that could not be asked for is asked for again on each return, until there is an answer', async () => {
  const { container, phone, network, world, atRest } = startSession({ as: 'employee' });
  phone.location.allowed = 'granted';
  // Only the question about the shift fails; signing in still works.
  network.intercept = ({ url }) => (url.endsWith('/shifts/me') ? Response.json({}, { status: 500 }) : undefined);
  container.read(shiftLocationPingerProvider);
  await atRest();
  phone.resume();
  await atRest();
  network.intercept = undefined;
  expect(phone.location.followers.size).toBe(0);
  // Coming back online counts as a return, just as resuming the app does.
  NetworkStatus.offline.state = true;
  NetworkStatus.offline.state = false;
  await expect.poll(() => phone.location.followers.size).toBe(1);
  phone.resume();
  await atRest();
  // Intercepted questions are not recorded, so the one entry is the question that got an answer.
  // The last resume added none.
  expect(world.requests.filter(({ path }) => path.endsWith('/shifts/me'))).toHaveLength(1);
});
