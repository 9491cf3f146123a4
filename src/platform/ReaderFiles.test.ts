import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { readingFiles } from '~/core/reading/readingFiles';
import { ReaderFiles } from '~/platform/ReaderFiles';
import { downloadFile } from './downloadFile';

const host = 'https://app.example';
const all = Object.values(readingFiles);
const addresses = all.map(({ address }) => address);
const send = async (address: string) =>
  new Response(new Uint8Array(1e6 * all.find((file) => file.address === address)!.megabytes));

/** What the service worker hands out later. */
class PlayedCache {
  readonly kept = new Set<string>();
  full = false;

  async match(address: string) {
    return this.kept.has(host + address) ? {} : undefined;
  }
  async put(address: string, response: Response) {
    await response.arrayBuffer();
    if (this.full) throw new DOMException('', 'QuotaExceededError');
    this.kept.add(host + address);
  }
  async keys() {
    return [...this.kept].map((url) => ({ url }));
  }
  async delete(url: string) {
    this.kept.delete(new URL(url, host).href);
  }
}

let cache: PlayedCache;
const answer = vi.fn<(address: string, options: RequestInit) => Promise<Response>>();
const asked = () => answer.mock.calls.map(([address]) => address);

beforeEach(() => {
  cache = new PlayedCache();
  answer.mockReset().mockImplementation(send);
  vi.stubGlobal('fetch', answer);
  vi.stubGlobal('caches', { open: async () => cache });
  vi.stubGlobal('navigator', { serviceWorker: { getRegistration: async () => ({}) } });
  vi.stubGlobal('location', { href: `${host}/dashboard` });
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test('all who ask wait for one download, which is kept in the place of an earlier version', async () => {
  cache.kept.add(`${host}/assets/old.onnx`);
  const files = new ReaderFiles(undefined, downloadFile);
  await Promise.all([files.bring(), files.bring()]);
  expect(asked()).toEqual(addresses);
  expect([...cache.kept]).toEqual(addresses.map((address) => host + address));
  await new ReaderFiles(undefined, downloadFile).bring();
  expect(answer).toHaveBeenCalledTimes(addresses.length);
});

test('a phone that saves data downloads them only for somebody who reads', async () => {
  vi.stubGlobal('navigator', { ...navigator, connection: { saveData: true } });
  const files = new ReaderFiles(undefined, downloadFile);
  await files.bringAhead();
  expect(asked()).toEqual([]);
  await files.bring();
  expect(asked()).toEqual(addresses);
});

test.each([
  ['breaks', async () => Promise.reject(new TypeError('Failed to fetch'))],
  ['is refused', async () => new Response('', { status: 503 })],
  ['brings the page of the host', async () => new Response('<!doctype html>')],
])('a download that %s goes on with the file that is missing', async (_, fail) => {
  answer.mockImplementationOnce(send).mockImplementationOnce(fail);
  const files = new ReaderFiles(undefined, downloadFile);
  await expect(files.bring()).rejects.toThrow();
  await files.bring();
  expect(asked()).toEqual([...addresses.slice(0, 2), ...addresses.slice(1)]);
});

test('a connection that falls silent is given up', async () => {
  vi.useFakeTimers();
  answer.mockImplementationOnce(async (_, { signal }) => {
    const silent = new ReadableStream({
      start: (stream) => signal?.addEventListener('abort', () => stream.error(signal.reason)),
    });
    return new Response(silent);
  });
  const failure = expect(new ReaderFiles(undefined, downloadFile).bring()).rejects.toThrow('No connection');
  await vi.advanceTimersByTimeAsync(30_000);
  await failure;
});

test('a phone without room reads all the same', async () => {
  cache.full = true;
  await new ReaderFiles(undefined, downloadFile).bring();
  expect([answer.mock.calls.length, cache.kept.size]).toEqual([addresses.length, 0]);
});
