import { afterEach, expect, test, vi } from 'vitest';

const host = 'https://app.example';
const BYTES = 100;
const addresses = Array.from({ length: 20 }, (_, i) => `${host}/assets/${i}.js`);

afterEach(() => vi.unstubAllGlobals());

/** A phone on which the first files lie already, since the version before has them, too. */
async function install({ room = addresses.length, reach = addresses.length }) {
  const kept = new Map(addresses.slice(0, 2).map((address) => [address, new Response(new Uint8Array(BYTES))]));
  const cache = {
    match: async (key: string) => kept.get(key)?.clone(),
    delete: async (key: string) => kept.delete(key),
    put: async (key: string, file: Response) => {
      if (kept.size >= room) throw new DOMException('', 'QuotaExceededError');
      kept.set(key, file);
    },
  };
  const worker = Object.assign(new EventTarget(), {
    __WB_MANIFEST: addresses.map((url) => ({ url, revision: null, bytes: BYTES })),
    location: { href: `${host}/sw.js` },
  });
  vi.stubGlobal('self', worker);
  vi.stubGlobal('__APP_BEGINNINGS__', []);
  vi.stubGlobal('caches', { open: async () => cache });
  vi.stubGlobal('fetch', async (address: string) => {
    if (addresses.indexOf(address) >= reach) throw new TypeError('Failed to fetch');
    return new Response(new Uint8Array(BYTES));
  });
  vi.resetModules();
  await import('./sw');
  const waitUntil = vi.fn<(work: Promise<unknown>) => void>();
  worker.dispatchEvent(Object.assign(new Event('install'), { waitUntil }));
  const isInstalled = await waitUntil.mock.calls[0]![0].then(
    () => true,
    () => false,
  );
  return { isInstalled, files: kept.size };
}

test.each([
  ['comes as a whole', {}, { isInstalled: true, files: 20 }],
  ['that does not fit on the phone leaves nothing of it there', { room: 12 }, { isInstalled: false, files: 2 }],
  ['whose line breaks goes on from there at the next start', { reach: 12 }, { isInstalled: false, files: 12 }],
])('a new version %s', async (_, phone, expected) => {
  expect(await install(phone)).toEqual(expected);
});
