/*
 * Checks when the app offers a newer Android build, and which download page it leads to. Each test
 * but the last calls `start`, sets the server's build with `release`, moves the clock with `pass`
 * and reads the outcome through `update`. The order matters: a release reaches the app only when a
 * day has passed since it last asked.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { AppClock } from '~/core/utils/AppClock';
import { installPlatform } from '~/platform';
import { startSession } from '~/testing/session';
import { AndroidUpdateInfo } from './AndroidUpdateInfo';
import { androidUpdateProvider, dismissAndroidUpdate } from './androidUpdateProvider';

/** A phone with build 57, on which time passes only when told. */
function start({ isDownloaded = true } = {}) {
  const { backend, container, phone, world } = startSession();
  installPlatform({ packageInfo: async () => ({ version: '1.4.2', buildNumber: '57', isDownloaded }) });
  let now = Temporal.Instant.from('2025-03-14T09:00Z');
  onTestFinished(AppClock.replace(() => now));
  // Passes requests on to the fake backend and counts them, so that tests can tell a stored answer
  // from a fresh one.
  const network = vi.fn((url: string, init: RequestInit) => backend.fetch(new Request(url, init)));
  vi.stubGlobal('fetch', network);
  onTestFinished(() => void vi.unstubAllGlobals());
  return {
    phone,
    network,
    release: (version_code: number, mandatory = false) => {
      world.androidBuild = { ...world.androidBuild, version_code, mandatory };
    },
    pass: (hours: number) => {
      now = now.add({ hours });
    },
    update: () => container.refresh(androidUpdateProvider),
  };
}

test('a newer build shows until it is put off, and the next one shows again', async () => {
  const { release, pass, update } = start();
  release(57);
  expect(await update()).toBeUndefined();
  // Without this day the stored answer about build 57 would still hold, and 58 would go unseen.
  pass(24);
  release(58);
  const info = await update();
  expect(info?.versionCode).toBe(58);
  await dismissAndroidUpdate(info!);
  expect(await update()).toBeUndefined();
  pass(24);
  release(59);
  expect((await update())?.versionCode).toBe(59);
});

test('a build that everybody needs cannot be put off', async () => {
  const { release, update } = start();
  release(58, true);
  await dismissAndroidUpdate((await update())!);
  expect((await update())?.mandatory).toBe(true);
});

test('the server is asked once a day, even when it fails, and its last answer holds until the next', async () => {
  const { network, release, pass, update } = start();
  release(58);
  await update();
  pass(24);
  // Fails one request only; the stored build 58 has to survive it.
  network.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  expect((await update())?.versionCode).toBe(58);
  // 47 hours after the start but 23 after the failed request, which counts as the day's attempt:
  // still two requests.
  pass(23);
  expect((await update())?.versionCode).toBe(58);
  expect(network).toHaveBeenCalledTimes(2);
  // Sets the clock to an hour before the start, earlier than the last request; the app must ask
  // again rather than wait.
  pass(-48);
  await update();
  expect(network).toHaveBeenCalledTimes(3);
});

test('an app that runs in a browser has no build to look for', async () => {
  const { network, release, update } = start({ isDownloaded: false });
  release(58, true);
  expect(await update()).toBeUndefined();
  expect(network).not.toHaveBeenCalled();
});

test('a spoilt store means no news, not a failure', async () => {
  const { phone, release, update } = start();
  release(58);
  await update();
  // No time has passed, so the next update reads this broken JSON instead of asking the server.
  phone.preferences.entries.set('appUpdate.payload', '{');
  expect(await update()).toBeUndefined();
});

test.each([
  ['https://ravelo.example/apk?id=58', 'https://ravelo.example/apk?id=58'],
  ['javascript:alert(1)//https://a', 'http://localhost/uygulama'],
  ['https:///apk', 'http://localhost/uygulama'],
  [undefined, 'http://localhost/uygulama'],
])('the download page %s leads to %s', (page_url, expected) => {
  const answer = { available: true, version_name: '1.5', version_code: 58, page_url };
  expect(AndroidUpdateInfo.fromJson(answer)?.pageUrl).toBe(expected);
});
