import { AppSettings } from '~/core/constants/AppSettings';
import { futureProvider, provider, type Ref } from '~/core/container';
import { AppClock } from '~/core/utils/AppClock';
import { type JsonObject, onlyObject, parseInteger } from '~/core/utils/json';
import { platform } from '~/platform';
import { AndroidUpdateInfo } from './AndroidUpdateInfo';

const CHECKED_AT = 'appUpdate.checkedAt';
const PAYLOAD = 'appUpdate.payload';
const DISMISSED_CODE = 'appUpdate.dismissedCode';

const DAY_MS = 24 * 60 * 60 * 1_000;
const CONNECT_AND_RECEIVE_MS = 20_000;

export const installedVersionCodeProvider = provider(() => async () => {
  const { buildNumber, isDownloaded } = await platform.packageInfo();
  return isDownloaded ? parseInteger(buildNumber) : undefined;
});

export const androidUpdateClockProvider = provider(() => AppClock.now);

export const androidLatestFetcherProvider = provider(() => fetchLatest);

/** Apart from the app's own client: a failure here says nothing about the session or the connection. */
async function fetchLatest(installedCode: number): Promise<JsonObject | undefined> {
  try {
    const reply = await fetch(`${AppSettings.apiBase}/app/android/latest?current=${installedCode}`, {
      headers: { Accept: 'application/json' },
      signal: AbortSignal.timeout(CONNECT_AND_RECEIVE_MS),
    });
    return reply.ok ? onlyObject(await reply.json()) : undefined;
  } catch {
    return undefined;
  }
}

/** The server's answer, asked for at most once a day. */
async function latestBuild(ref: Ref, installedCode: number): Promise<JsonObject | undefined> {
  const { preferences } = platform;
  const now = ref.read(androidUpdateClockProvider)().epochMilliseconds;
  const checkedAt = await preferences.integer(CHECKED_AT);
  // A time still to come means that the phone's clock was set back.
  const isDue = checkedAt === undefined || now < checkedAt || now - checkedAt >= DAY_MS;
  if (isDue) {
    // Before the request, so that a failed one has to wait for the next day as well.
    await preferences.set(CHECKED_AT, now);
    const answer = await ref.read(androidLatestFetcherProvider)(installedCode);
    if (answer && Object.keys(answer).length > 0) {
      await preferences.set(PAYLOAD, JSON.stringify(answer));
      return answer;
    }
  }
  return onlyObject(JSON.parse((await preferences.text(PAYLOAD)) ?? 'null'));
}

/** A newer build that the user has not put off. Whatever fails on the way, there is none. */
export const androidUpdateProvider = futureProvider(
  async (ref) => {
    try {
      const installedCode = await ref.read(installedVersionCodeProvider)();
      if (installedCode === undefined) return undefined;
      const info = AndroidUpdateInfo.fromJson(await latestBuild(ref, installedCode));
      if (!info || info.versionCode <= installedCode) return undefined;
      const dismissedCode = (await platform.preferences.integer(DISMISSED_CODE)) ?? 0;
      return info.mandatory || dismissedCode < info.versionCode ? info : undefined;
    } catch {
      return undefined;
    }
  },
  { name: 'androidUpdate' },
);

export async function dismissAndroidUpdate({ versionCode }: AndroidUpdateInfo): Promise<void> {
  await platform.preferences.set(DISMISSED_CODE, versionCode).catch(() => {});
}
