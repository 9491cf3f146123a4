/*
 * Tries saving, reading and forgetting of tour records, and which failures are marked as worth
 * another try. The first test runs signed in against the demo server, the last without signing in.
 */
import { expect, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { signIn, startSession } from '~/testing/session';
import { ApiOnboardingRepository } from './ApiOnboardingRepository';

const tour = { tourKey: 'home', status: 'completed' } as const;

test('the server keeps each tour until all are forgotten', async () => {
  const { world } = await signIn();
  const tours = new ApiOnboardingRepository();
  // Steps are held between 0 and 20: 25 is sent as 20, and -3 below as 0.
  await tours.save({ ...tour, step: 25 });
  await tours.save({ ...tour, tourKey: 'reports', status: 'skipped', step: -3, appVersion: '1.4.0' });
  expect(world.requests.map(({ body }) => body)).toEqual([
    { status: 'completed', step: 20 },
    { status: 'skipped', step: 0, app_version: '1.4.0' },
  ]);
  expect((await tours.fetch()).records.get('reports')).toMatchObject({ status: 'skipped', appVersion: '1.4.0' });
  await tours.resetAll();
  expect((await tours.fetch()).records.size).toBe(0);
});

// An undefined status means that no answer came; it is retryable, and shows as null in the text.
test.each([
  [401, true],
  [404, false],
  [408, true],
  [422, false],
  [429, true],
  [503, true],
  [undefined, true],
])('after status %s trying again later makes sense: %s', (status, retryable) => {
  const error = ApiOnboardingRepository.mapError(new HttpError('badResponse', { status }));
  expect(String(error)).toBe(`OnboardingSyncException(status: ${status ?? null}, retryable: ${retryable})`);
});

test('a refused change arrives as such', async () => {
  // The session is started but nobody is signed in, hence the 401.
  startSession();
  await expect(new ApiOnboardingRepository().save({ ...tour, step: 1 })).rejects.toMatchObject({ status: 401 });
});
