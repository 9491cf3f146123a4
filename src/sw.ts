import isolation from './isolation.json';

/** A file of the app. Without a revision its name tells one version from another. */
interface AppFile {
  readonly url: string;
  readonly revision: string | null;
}

interface Lasting extends Event {
  waitUntil(work: Promise<unknown>): void;
}

interface Fetching extends Lasting {
  readonly request: Request;
  respondWith(response: Promise<Response>): void;
}

interface Worker extends Pick<Window, 'location'> {
  readonly __WB_MANIFEST: readonly AppFile[];
  readonly clients: { claim(): Promise<void> };
  skipWaiting(): Promise<void>;
  addEventListener(type: 'install' | 'activate', listener: (event: Lasting) => void): void;
  addEventListener(type: 'fetch', listener: (event: Fetching) => void): void;
  addEventListener(type: 'message', listener: (event: MessageEvent) => void): void;
}

declare const self: Worker;

const CODE = 'isolated-code';
/** Kept by earlier versions. */
const FORMER = /^(code$|workbox-precache)/;
/** `ReaderFiles` fetches these past the worker, as they are too large for the first start. */
const READER = 'text-reader';
/** As many as browsers ask one host for at once. One after the other, they take a slow line minutes. */
const AT_ONCE = 6;
/** Answered by the server, whatever the app has on the phone. */
const SERVER = /^\/(api|bench)\/|^\/up$/;

const files = new Map(
  self.__WB_MANIFEST.map(({ url, revision }) => {
    const address = new URL(url, self.location.href);
    const key = new URL(address);
    if (revision) key.searchParams.set('revision', revision);
    return [address.href, key.href];
  }),
);
const page = new URL('index.html', self.location.href).href;

/** With these on the page and on its workers, the browser lets them share memory: the readers work on several cores. */
const isolated = ({ status, headers }: Response, body: BodyInit | null) =>
  new Response(body, { status, headers: { ...Object.fromEntries(headers), ...isolation } });

async function keep(cache: Cache, [address, key]: readonly [string, string]): Promise<void> {
  if (await cache.match(key)) return;
  const response = await fetch(address, { cache: key === address ? 'default' : 'reload' });
  if (!response.ok) throw new Error(`${address}: ${response.status}`);
  const isPage = address === page;
  const body = isPage ? (await response.text()).replace('"splash"', '"splash late"') : response.body;
  await cache.put(key, isolated(response, body));
}

async function install(): Promise<void> {
  const cache = await caches.open(CODE);
  const waiting = [...files];
  const keepNext = async (): Promise<void> => {
    for (let next = waiting.shift(); next; next = waiting.shift()) await keep(cache, next);
  };
  await Promise.all(Array.from({ length: AT_ONCE }, keepNext));
}

/** What earlier versions have left. */
async function tidy(): Promise<void> {
  const cache = await caches.open(CODE);
  const keys = new Set(files.values());
  for (const { url } of await cache.keys()) if (!keys.has(url)) await cache.delete(url);
  for (const name of await caches.keys()) if (FORMER.test(name)) await caches.delete(name);
}

async function kept(request: Request, name: string, key: string): Promise<Response> {
  const cache = await caches.open(name);
  const file = await cache.match(key);
  if (file) return file;
  const response = await fetch(request);
  // An isolated page would start no worker whose code came without the same headers.
  return response.ok ? isolated(response, response.body) : response;
}

self.addEventListener('install', (event) => event.waitUntil(install()));
self.addEventListener('activate', (event) => event.waitUntil(tidy().then(() => self.clients.claim())));
self.addEventListener('message', ({ data }) => {
  if (data?.type === 'SKIP_WAITING') void self.skipWaiting();
});
self.addEventListener('fetch', (event) => {
  const { request } = event;
  const { origin, pathname, href } = new URL(request.url);
  if (request.method !== 'GET' || origin !== self.location.origin || SERVER.test(pathname)) return;
  const key = files.get(request.mode === 'navigate' ? page : href);
  if (key) event.respondWith(kept(request, CODE, key));
  else if (/\.(onnx|wasm)$/.test(pathname) && request.cache !== 'no-cache')
    event.respondWith(kept(request, READER, href));
});
