import { errorType } from '~/core/utils/errors';
import { inBackground } from './background';
import type { SealTask } from './sealFile.worker';
import Sealer from './sealFile.worker?worker&inline';
import type { BrowserSecureStore } from './secureStore';

/** Files that stay on the phone when the app closes, by name. Nothing but the app can read them. Any call may fail. */
export interface KeptFiles {
  write(name: string, content: Blob): Promise<void>;
  read(name: string): Promise<Blob | undefined>;
  names(): Promise<string[]>;
  delete(name: string): Promise<void>;
  /** Has a folder belong to this window for as long as that is open. False when another one has it. */
  claim(folder: string): Promise<boolean>;
}

const CACHE = 'kept-files';
const SEALED = 'X-Sealed';

const addressOf = (name: string) => `/${CACHE}/${encodeURIComponent(name)}`;
const nameOf = ({ url }: Request) => decodeURIComponent(url.slice(url.lastIndexOf('/') + 1));

/** They lie in a cache, sealed like the small secrets. */
export class BrowserKeptFiles implements KeptFiles {
  readonly #secrets: Pick<BrowserSecureStore, 'withKey'>;
  readonly #own = new Set<string>();
  #sealed: Promise<void> | undefined;

  constructor(secrets: Pick<BrowserSecureStore, 'withKey'>) {
    this.#secrets = secrets;
  }

  async write(name: string, content: Blob) {
    await this.#put(await this.#open(), name, content);
  }

  async read(name: string) {
    const cache = await this.#open();
    const found = await cache.match(addressOf(name));
    return found?.headers.has(SEALED) ? this.#unsealed(await found.blob()) : found?.blob();
  }

  async names() {
    const cache = await this.#open();
    const files = await cache.keys();
    return files.map(nameOf);
  }

  async delete(name: string) {
    const cache = await this.#open();
    await cache.delete(addressOf(name));
  }

  claim(folder: string): Promise<boolean> {
    if (this.#own.has(folder)) return Promise.resolve(true);
    return new Promise((resolve, reject) => {
      const hold = (lock: Lock | null) => {
        if (lock) this.#own.add(folder);
        resolve(lock !== null);
        return lock && new Promise(() => {});
      };
      navigator.locks.request(folder, { ifAvailable: true }, hold).catch(reject);
    });
  }

  async #open(): Promise<Cache> {
    this.#sealed ??= this.#sealOpenFiles().catch(() => {});
    await this.#sealed;
    return caches.open(CACHE);
  }

  /** What earlier versions have left. A file that can't be sealed, such as for lack of space, is still found. */
  async #sealOpenFiles(): Promise<void> {
    const cache = await caches.open(CACHE);
    for (const address of await cache.keys()) {
      const found = await cache.match(address);
      if (found && !found.headers.has(SEALED)) await this.#put(cache, nameOf(address), await found.blob());
    }
  }

  async #put(cache: Cache, name: string, content: Blob): Promise<void> {
    const headers = { [SEALED]: 'true', 'Content-Type': content.type };
    await cache.put(addressOf(name), new Response(await this.#inWorker('seal', content), { headers }));
  }

  /** None when the key it was sealed with is gone: nobody can read it any more. */
  async #unsealed(file: Blob): Promise<Blob | undefined> {
    try {
      return await this.#inWorker('unseal', file);
    } catch (error) {
      if (errorType(error) === 'OperationError') return undefined;
      throw error;
    }
  }

  /** The page would stand still for as long as a photo is copied to be sealed. */
  #inWorker(way: SealTask['way'], file: Blob): Promise<Blob> {
    return this.#secrets.withKey((key) => inBackground<SealTask, Blob>(new Sealer(), { way, file, key }));
  }
}
