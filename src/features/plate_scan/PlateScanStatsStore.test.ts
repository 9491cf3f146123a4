/*
 * Tests the scan log as it lies in the phone's preferences. A platform in memory, made anew for
 * each test, holds the entries, so a test can plant a stored text, add an attempt through the real
 * decoding and encoding, and compare the JSON that comes out.
 */
import { beforeEach, expect, test } from 'vitest';
import { installMemoryPlatform } from '~/testing/memoryPlatform';
import { PlateScanStatsStore } from './PlateScanStatsStore';

const KEY = 'plate_scan_log_v1';

let phone: ReturnType<typeof installMemoryPlatform>;
beforeEach(() => {
  phone = installMemoryPlatform();
});

const added = { ms: 2345, ok: true, method: 'live' };
const line = '{"ms":2345,"ok":true,"m":"live"}';

test.each([
  ['nothing', undefined, `[${line}]`],
  ['no JSON', 'x', `[${line}]`],
  ['no list', '{"ms":1}', `[${line}]`],
  ['a list with something else in it', `[${line},7]`, `[${line}]`],
  ['attempts, one of them broken', `[{"ms":"1","ok":true,"m":"live"},${line}]`, `[${line},${line}]`],
])('an attempt is added to %s', async (_, stored, expected) => {
  if (stored) phone.preferences.entries.set(KEY, stored);
  await PlateScanStatsStore.add(added);
  expect(phone.preferences.entries.get(KEY)).toBe(expected);
});

test('the last 50 attempts are kept', async () => {
  // The adds have to be awaited in turn, since each reads the stored log and writes it back.
  // Attempts 0 to 50 are one too many: 0 drops out and 1 to 50 stay.
  for (let ms = 0; ms < 51; ms++) await PlateScanStatsStore.add({ ms, ok: false, method: 'none' });
  const log = JSON.parse(String(phone.preferences.entries.get(KEY)));
  expect([log.length, log[0].ms, log[49].ms]).toEqual([50, 1, 50]);
});

test('a full phone does not disturb the scan', async () => {
  phone.preferences.set = () => Promise.reject(new Error('full'));
  await expect(PlateScanStatsStore.add(added)).resolves.toBeUndefined();
});
