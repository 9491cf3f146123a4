import { errorType } from '~/core/utils/errors';
import type { BrowserSecureStore } from './secureStore';

/** Files that stay on the phone when the app closes, by name. Nothing but the app can read them. Any call may fail. */
export interface KeptFiles {
  write(name: string, content: Blob): Promise<void>;
  read(name: string): Promise<Blob | undefined>;
  names(): Promise<string[]>;
  delete(name: string): Promise<void>;
}

const CACHE = 'kept-files';
const SEALED = 'X-Sealed';
const IV_BYTES = 12;

const addressOf = (name: string) => `/${CACHE}/${encodeURIComponent(name)}`;
const nameOf = ({ url }: Request) => decodeURIComponent(url.slice(url.lastIndexOf('/') + 1));

/** They lie in a cache, sealed like the small secrets. */
export class BrowserKeptFiles implements KeptFiles {
  readonly #seals: Pick<BrowserSecureStore, 'seal' | 'unseal'>;
  #sealed: Promise<void> | undefined;

  constructor(seals: Pick<BrowserSecureStore, 'seal' | 'unseal'>) {
    this.#seals = seals;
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
    const { iv, data } = await this.#seals.seal(await content.arrayBuffer());
    const headers = { [SEALED]: 'true', 'Content-Type': content.type };
    await cache.put(addressOf(name), new Response(new Blob([iv, data]), { headers }));
  }

  /** None when the key it was sealed with is gone: nobody can read it any more. */
  async #unsealed(file: Blob): Promise<Blob | undefined> {
    const [iv, data] = [file.slice(0, IV_BYTES), file.slice(IV_BYTES)].map((part) => part.arrayBuffer());
    try {
      const content = await this.#seals.unseal({ iv: new Uint8Array(await iv!), data: await data! });
      return new Blob([content], { type: file.type });
    } catch (error) {
      if (errorType(error) === 'OperationError') return undefined;
      throw error;
    }
  }
}
