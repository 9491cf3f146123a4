/*
 * Drives the tour controller against a test server and a made-up page, to check which tours begin,
 * what is recorded and when it is sent. `start` signs in and hands out the controller and a log of
 * what the server was told; `open` makes a page that notes the titles shown. `maybeStart` answers
 * as soon as a tour has begun, while showing and recording run on, so the tests poll for what
 * follows.
 */
import { expect, test, vi } from 'vitest';
import { CrashReporter } from '~/core/monitoring/CrashReporter';
import { UserAccess } from '~/domain/entities/UserAccess';
import { signIn } from '~/testing/session';
import type { TourPage } from './TourController';
import type { TourStep } from './TourDefinition';
import type { TourEnd } from './TourRun';
import { tourControllerProvider } from './tourControllerProvider';

/**
 * The preference entries for changes not yet sent, and for what is known to have been seen.
 */
const QUEUE = 'onboarding_tours_queue.v1.1';
const SNAPSHOT = 'onboarding_tours.v1.1';

/** A page that has every control, and on which each tour ends the same way. */
function open(end?: TourEnd, page: Partial<TourPage> = {}) {
  const shown: string[][] = [];
  const show = async (steps: readonly TourStep[]) => {
    shown.push(steps.map(({ title }) => title));
    return end;
  };
  // `page` is spread last, so a test can replace a single answer, such as `isFree`.
  return { shown, page: { mounted: true, isFree: () => true, has: () => true, show, ...page } };
}

async function start({ legacy = false } = {}) {
  const session = await signIn('owner');
  const { world, container, network } = session;
  world.tours.clear();
  const user = container.read(
    (await import('~/features/auth/authControllerProvider')).authControllerProvider.controller,
  );
  // A controller without a member starts no tour, so the user has to be there first.
  await expect.poll(() => user.state.user).toBeDefined();
  if (legacy) {
    // Cloned for each reply, because a response body can be read only once.
    const legacyUser = Response.json({ data: { tours: [], legacy_user: true } });
    network.intercept = ({ method, url }) =>
      method === 'GET' && url.endsWith('/onboarding-tours') ? legacyUser.clone() : undefined;
  }
  // Read anew on each call, since a test that invalidates the controller needs the new one
  // afterwards.
  const tours = () => container.read(tourControllerProvider.controller);
  const access = { ...UserAccess.none, permissions: new Set(['reports.view', 'orders.create']) };
  // Gives entries such as "PUT /home"; a reset has nothing after the base path and reads "DELETE
  // ".
  const told = () =>
    world.requests
      .filter(({ path, method }) => path.includes('onboarding-tours') && method !== 'GET')
      .map(({ method, path }) => `${method} ${path.split('onboarding-tours')[1]}`);
  return { ...session, tours, access, told };
}

const completed: TourEnd = { outcome: 'completed', steps: 3 };

test('each tour is shown once, without the steps that are not for the member or not on the page', async () => {
  const { tours, access, world } = await start();
  const { shown, page } = open(completed, { has: (target) => target !== 'nav.bar' });
  expect(await tours().maybeStart(page, 'home', access)).toBe(true);
  await expect.poll(() => world.tours.get(1)).toMatchObject({ home: { status: 'completed', step: 3 } });
  expect(await tours().maybeStart(page, 'home', access)).toBe(false);
  // Without permissions no step is left, so the tour doesn't begin.
  expect(await tours().maybeStart(page, 'reports', UserAccess.none)).toBe(false);
  expect(shown).toEqual([['Plakayla başla', 'Araç Kabul Et', 'Yeni İş Emri']]);
});

test('a tour that nobody saw, or that would begin below another page, is offered again', async () => {
  const { tours, access, told } = await start();
  const covered = open(completed, { isFree: () => false });
  expect(await tours().maybeStart(covered.page, 'home', access)).toBe(false);
  const interrupted = open(undefined);
  for (const _ of [1, 2]) {
    expect(await tours().maybeStart(interrupted.page, 'home', access)).toBe(true);
    // `active` blocks the next start until the first showing has ended.
    await expect.poll(() => tours().state.active).toBeUndefined();
  }
  expect([covered.shown.length, interrupted.shown.length, told()]).toEqual([0, 2, []]);
});

test('members from before are told of the tours, and see them only when they ask', async () => {
  const { tours, access, told } = await start({ legacy: true });
  const { shown, page } = open({ outcome: 'skipped', steps: 1 });
  // For legacy members a first-visit tour counts as seen, though no record of it exists.
  expect(await tours().maybeStart(page, 'reports', access)).toBe(false);
  // Asking for `home` shows the `whatsNewTours` tour instead.
  await tours().maybeStart(page, 'home', access);
  await expect.poll(told).toEqual(['PUT /whats_new_tours']);
  expect(await tours().maybeStart(page, 'home', access)).toBe(false);
  await tours().resetAll();
  // The reset clears the records and then stores the replay mark, which ends legacy mode; `home`
  // now brings its real tour.
  await expect.poll(() => told().slice(1)).toEqual(['DELETE ', 'PUT /tours_replay']);
  await tours().maybeStart(page, 'home', access);
  expect(shown.map(([first]) => first)).toEqual(['Tanıtım turları', 'Plakayla başla']);
});

test('without a connection what was seen waits on the phone, and is sent once there is one', async () => {
  const { tours, access, network, phone, told, container } = await start();
  const { page } = open(completed);
  await tours().maybeStart(page, 'home', access);
  // Waits until `home` has been sent, so that only `reports` is left in the queue.
  await expect.poll(told).toHaveLength(1);
  network.down = true;
  await tours().complete('reports', 2);
  await expect.poll(() => phone.preferences.entries.get(QUEUE)).toContain('"reports"');

  // A restart, still without a connection.
  container.invalidate(tourControllerProvider.controller);
  // The fetch fails, so the phone's copy is used with the waiting change laid over it; `reports`
  // therefore counts as seen.
  expect(await tours().maybeStart(page, 'reports', access)).toBe(false);
  expect(tours().state).toMatchObject({ loaded: true, pending: 1 });
  network.down = false;
  // Nothing here calls `flushPending`: coming back to the app has to set it off.
  phone.resume();
  await expect.poll(() => phone.preferences.entries.has(QUEUE)).toBe(false);
  expect(told()).toEqual(['PUT /home', 'PUT /reports']);
  expect(phone.preferences.entries.get(SNAPSHOT)).toContain('"reports"');
});

test('a server that has trouble is asked again after half a minute', async () => {
  const { tours, access, network, world } = await start();
  network.intercept = () => Response.json({}, { status: 500 });
  // The clock is held still: the load fails at 100 s, 129 s is only 29 s later and sends no
  // request, and 130 s reaches the full 30 s and asks again.
  const now = vi.spyOn(performance, 'now').mockReturnValue(100_000);
  const { page } = open(completed);
  expect(await tours().maybeStart(page, 'home', access)).toBe(false);
  network.intercept = undefined;
  now.mockReturnValue(129_000);
  const asked = world.requests.length;
  expect(await tours().maybeStart(page, 'home', access)).toBe(false);
  expect(world.requests).toHaveLength(asked);
  now.mockReturnValue(130_000);
  expect(await tours().maybeStart(page, 'home', access)).toBe(true);
});

// A 503 can be retried and keeps the change in the queue; a 404 is final, so the change is dropped
// and doesn't hold up later ones.
test.each([
  [503, 1, 'onboarding.sync_deferred'],
  [404, 0, 'onboarding.sync_rejected'],
])('when the server answers %i to what was seen, %i changes wait', async (status, pending, crumb) => {
  const { tours, network } = await start();
  network.intercept = ({ method }) => (method === 'PUT' ? Response.json({}, { status }) : undefined);
  await tours().skip('home', 1);
  // `skip` starts sending without waiting for it. This call joins that attempt, or makes another
  // if it is over, so the count below is settled.
  await tours().flushPending();
  expect(tours().state.pending).toBe(pending);
  expect(CrashReporter.breadcrumbs.at(-1)).toMatchObject({ message: crumb, data: { op: 'put', status: `${status}` } });
});
