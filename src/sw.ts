/** A file of the app. Without a revision its name tells one version from another. */
interface AppFile {
  readonly url: string;
  readonly revision: string | null;
}

interface Lasting extends Event {
  waitUntil(work: Promise<unknown>): void;
}

/** What the browser takes from a cache by itself. The worker sleeps when the app starts, and takes long to wake up. */
interface Route {
  readonly condition: { readonly urlPattern: { readonly pathname: string; readonly search: '' } };
  readonly source: { readonly cacheName: string };
}

interface Installing extends Lasting {
  /** Some browsers lack it: there the worker answers. */
  addRoutes?(routes: readonly Route[]): Promise<void>;
}

interface Fetching extends Lasting {
  readonly request: Request;
  respondWith(response: Promise<Response>): void;
}

interface Worker extends Pick<Window, 'location'> {
  readonly __WB_MANIFEST: readonly AppFile[];
  readonly clients: { claim(): Promise<void> };
  skipWaiting(): Promise<void>;
  addEventListener(type: 'install', listener: (event: Installing) => void): void;
  addEventListener(type: 'activate', listener: (event: Lasting) => void): void;
  addEventListener(type: 'fetch', listener: (event: Fetching) => void): void;
  addEventListener(type: 'message', listener: (event: MessageEvent) => void): void;
}

declare const self: Worker;

const CODE = 'app';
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
const pageKey = files.get(page) ?? page;
/** Holds this version's page under the address that the app starts with. */
const START = `start ${pageKey}`;
/** Of earlier versions. What "code" holds is found by the worker only. */
const OLD = /^(start |code$|workbox-precache)/;

const fromCache = (pathname: string, cacheName: string): Route => ({
  condition: { urlPattern: { pathname, search: '' } },
  source: { cacheName },
});
const ROUTES = [fromCache('/', START), fromCache('/assets/:name.js', CODE), fromCache('/assets/:name.css', CODE)];

async function keep(cache: Cache, [address, key]: readonly [string, string]): Promise<void> {
  if (await cache.match(key)) return;
  const response = await fetch(address, { cache: key === address ? 'default' : 'reload' });
  if (!response.ok) throw new Error(`${address}: ${response.status}`);
  // With it, the browser would find the file for a request with the very same headers only.
  const headers = new Headers(response.headers);
  headers.delete('Vary');
  await cache.put(key, new Response(response.body, { headers }));
}

async function install(): Promise<void> {
  const cache = await caches.open(CODE);
  const waiting = [...files];
  const keepNext = async (): Promise<void> => {
    for (let next = waiting.shift(); next; next = waiting.shift()) await keep(cache, next);
  };
  await Promise.all(Array.from({ length: AT_ONCE }, keepNext));
  const started = await cache.match(pageKey);
  if (started) await (await caches.open(START)).put('/', started);
}

/** What earlier versions have left. */
async function tidy(): Promise<void> {
  const cache = await caches.open(CODE);
  const keys = new Set(files.values());
  for (const { url } of await cache.keys()) if (!keys.has(url)) await cache.delete(url);
  for (const name of await caches.keys()) if (OLD.test(name) && name !== START) await caches.delete(name);
}

async function kept(request: Request, name: string, key: string): Promise<Response> {
  const cache = await caches.open(name);
  return (await cache.match(key)) ?? fetch(request);
}

self.addEventListener('install', (event) => event.waitUntil(Promise.all([install(), event.addRoutes?.(ROUTES)])));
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

export {};
