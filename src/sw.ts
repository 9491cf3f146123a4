import { isPhoneFull } from './core/utils/errors';
import isolation from './isolation.json';

/** A file of the app. Without a revision its name tells one version from another. */
interface AppFile {
  readonly url: string;
  readonly revision: string | null;
  readonly bytes: number;
}

interface KeptFile {
  readonly address: string;
  /** Under which it lies in the cache. */
  readonly key: string;
  readonly bytes: number;
}

interface Lasting extends Event {
  waitUntil(work: Promise<unknown>): void;
}

interface Installing extends Lasting {
  /** Safari lacks it. */
  addRoutes?(rules: readonly object[]): Promise<void>;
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
/** What the addresses of the app's pages begin with, such as "orders". */
declare const __APP_BEGINNINGS__: readonly string[];

const CODE = 'isolated-code';
/** Kept by earlier versions. */
const FORMER = /^(code$|workbox-precache)/;
/** `ReaderFiles` fetches these past the worker, as they are too large for the first start. */
const READER = 'text-reader';
/** As many as browsers ask one host for at once. One after the other, they take a slow line minutes. */
const AT_ONCE = 6;
/** The others are left to the host, which may have pages beside the app. */
const PAGES = new Set(['', ...__APP_BEGINNINGS__]);

const files = new Map(
  self.__WB_MANIFEST.map(({ url, revision, bytes }) => {
    const address = new URL(url, self.location.href).href;
    return [address, { address, key: revision ? `${address}?revision=${revision}` : address, bytes }];
  }),
);
const page = new URL('index.html', self.location.href).href;

/**
 * Chromium itself asks for these as soon as the page is there. That would wake the worker just as a new version takes its
 * place, which would then have to wait until it rests again.
 */
const pastWorker = ['/icon*.png', '/manifest.webmanifest'].map((pathname) => ({
  condition: { urlPattern: { pathname } },
  source: 'network',
}));

/**
 * An isolated page starts no worker whose code came without the same headers. Whether the page is isolated is up to the
 * host: if that began with the second start, "back" would load the page anew for each entry from before.
 */
function isolated({ status, headers }: Response, body: BodyInit | null): Response {
  const isPage = headers.get('Content-Type')?.startsWith('text/html');
  return new Response(body, { status, headers: { ...Object.fromEntries(headers), ...(isPage ? {} : isolation) } });
}

/** To its page a host may have added something, but that of another version names other files. */
function isOwnPage(html: string): boolean {
  const named = html.match(/(?<=")\/assets\/[^"]+/g) ?? [];
  return named.length > 0 && named.every((file) => files.has(new URL(file, page).href));
}

/**
 * Whether the file had to be fetched. While a release is being uploaded, a host sends its page, or half a file, for what
 * is still missing. Then this version is not installed: the next start tries again.
 */
async function keep(cache: Cache, { address, key, bytes }: KeptFile): Promise<boolean> {
  const isRight = async (body: Blob) => (address === page ? isOwnPage(await body.text()) : body.size === bytes);
  const former = await cache.match(key);
  if (former && (await isRight(await former.blob()))) return false;
  // Past the browser's own cache, where the wrong one may lie for a year.
  const response = await fetch(address, { cache: 'reload' });
  const body = await response.blob();
  if (!(await isRight(body))) throw new Error(`${address} is not there yet`);
  const content = address === page ? (await body.text()).replace('"splash"', '"splash late"') : body;
  await cache.put(key, isolated(response, content));
  return true;
}

async function install(): Promise<void> {
  const cache = await caches.open(CODE);
  const waiting = [...files.values()];
  const added: string[] = [];
  const keepNext = async (): Promise<void> => {
    for (let next = waiting.shift(); next; next = waiting.shift()) if (await keep(cache, next)) added.push(next.key);
  };
  const stop = (error: unknown) => {
    waiting.length = 0;
    return error;
  };
  const errors = await Promise.all(Array.from({ length: AT_ONCE }, () => keepNext().catch(stop)));
  // What has come waits for the next start, but never in the place of somebody's photographs.
  if (errors.some(isPhoneFull)) await Promise.all(added.map((key) => cache.delete(key)));
  const error = errors.find(Boolean);
  if (error) throw error;
}

/** What earlier versions have left. */
async function tidy(): Promise<void> {
  const cache = await caches.open(CODE);
  const keys = new Set(Array.from(files.values(), ({ key }) => key));
  for (const { url } of await cache.keys()) if (!keys.has(url)) await cache.delete(url);
  for (const name of await caches.keys()) if (FORMER.test(name)) await caches.delete(name);
}

async function kept(request: Request, name: string, key: string): Promise<Response> {
  const cache = await caches.open(name);
  const file = await cache.match(key);
  if (file) return file;
  const response = await fetch(request);
  return response.ok ? isolated(response, response.body) : response;
}

self.addEventListener('install', (event) => {
  event.waitUntil(install());
  void event.addRoutes?.(pastWorker);
});
self.addEventListener('activate', (event) => event.waitUntil(tidy().then(() => self.clients.claim())));
self.addEventListener('message', ({ data }) => {
  if (data?.type === 'SKIP_WAITING') void self.skipWaiting();
});
self.addEventListener('fetch', (event) => {
  const { request } = event;
  const { origin, pathname, href } = new URL(request.url);
  if (request.method !== 'GET' || origin !== self.location.origin) return;
  const isPage = request.mode === 'navigate' && PAGES.has(pathname.split('/')[1] ?? '');
  const file = files.get(isPage ? page : href);
  if (file) event.respondWith(kept(request, CODE, file.key));
  else if (/\.(onnx|wasm)$/.test(pathname) && request.cache !== 'no-cache')
    event.respondWith(kept(request, READER, href));
});
