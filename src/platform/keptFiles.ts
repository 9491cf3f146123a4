/** Files that stay on the phone when the app closes, by name. Any call may fail. */
export interface KeptFiles {
  write(name: string, content: Blob): Promise<void>;
  read(name: string): Promise<Blob | undefined>;
  names(): Promise<string[]>;
  delete(name: string): Promise<void>;
}

const CACHE = 'kept-files';

const addressOf = (name: string) => `/${CACHE}/${encodeURIComponent(name)}`;

export const browserKeptFiles: KeptFiles = {
  async write(name, content) {
    const cache = await caches.open(CACHE);
    await cache.put(addressOf(name), new Response(content));
  },
  async read(name) {
    const cache = await caches.open(CACHE);
    const found = await cache.match(addressOf(name));
    return found?.blob();
  },
  async names() {
    const cache = await caches.open(CACHE);
    const files = await cache.keys();
    return files.map(({ url }) => decodeURIComponent(url.slice(url.lastIndexOf('/') + 1)));
  },
  async delete(name) {
    const cache = await caches.open(CACHE);
    await cache.delete(addressOf(name));
  },
};
