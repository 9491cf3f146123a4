/** Small secrets: tokens, drafts with personal data. Any call may fail. */
export interface SecureStore {
  read(key: string): Promise<string | undefined>;
  readAll(): Promise<Record<string, string>>;
  write(key: string, value: string): Promise<void>;
  delete(key: string): Promise<void>;
  deleteAll(): Promise<void>;
}

const DATABASE = 'ravelo-secure';
const ENTRIES = 'entries';
const KEYS = 'keys';

interface Sealed {
  readonly iv: Uint8Array<ArrayBuffer>;
  readonly data: ArrayBuffer;
}

function done<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/** Values sealed with AES-GCM, under a key that the browser never gives out. */
export class BrowserSecureStore implements SecureStore {
  #opened: Promise<{ database: IDBDatabase; key: CryptoKey }> | undefined;

  async read(key: string): Promise<string | undefined> {
    const store = await this.#store('readonly');
    const sealed = await done<Sealed | undefined>(store.get(key));
    return sealed && this.#unseal(sealed);
  }

  async readAll(): Promise<Record<string, string>> {
    const store = await this.#store('readonly');
    const [keys, values] = await Promise.all([done(store.getAllKeys()), done<Sealed[]>(store.getAll())]);
    const texts = await Promise.all(values.map((sealed) => this.#unseal(sealed)));
    return Object.fromEntries(keys.map((key, i) => [key, texts[i]!]));
  }

  async write(key: string, value: string): Promise<void> {
    const { key: sealing } = await this.#open();
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, sealing, new TextEncoder().encode(value));
    await done((await this.#store('readwrite')).put({ iv, data } satisfies Sealed, key));
  }

  async delete(key: string): Promise<void> {
    await done((await this.#store('readwrite')).delete(key));
  }

  async deleteAll(): Promise<void> {
    await done((await this.#store('readwrite')).clear());
  }

  async #store(mode: IDBTransactionMode): Promise<IDBObjectStore> {
    const { database } = await this.#open();
    return database.transaction(ENTRIES, mode).objectStore(ENTRIES);
  }

  async #unseal({ iv, data }: Sealed): Promise<string> {
    const { key } = await this.#open();
    return new TextDecoder().decode(await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, data));
  }

  #open() {
    this.#opened ??= this.#prepare().catch((error) => {
      this.#opened = undefined;
      throw error;
    });
    return this.#opened;
  }

  async #prepare() {
    const opening = indexedDB.open(DATABASE, 1);
    opening.onupgradeneeded = () => {
      opening.result.createObjectStore(ENTRIES);
      opening.result.createObjectStore(KEYS);
    };
    const database = await done(opening);
    const known = await done<CryptoKey | undefined>(database.transaction(KEYS).objectStore(KEYS).get('key'));
    if (known) return { database, key: known };
    const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
    // Another tab may have been faster: its key counts then.
    const store = database.transaction(KEYS, 'readwrite').objectStore(KEYS);
    const first = await done<CryptoKey | undefined>(store.get('key'));
    if (!first) await done(store.put(fresh, 'key'));
    return { database, key: first ?? fresh };
  }
}
