import { isPhoneFull } from '~/core/utils/errors';

/** Small secrets: tokens, drafts with personal data. Any call may fail. */
export interface SecureStore {
  read(key: string): Promise<string | undefined>;
  /** Those whose keys begin like that. */
  readAll(beginning?: string): Promise<Record<string, string>>;
  write(key: string, value: string): Promise<void>;
  delete(key: string): Promise<void>;
  deleteAll(): Promise<void>;
}

const DATABASE = 'ravelo-secure';
const ENTRIES = 'entries';
const KEYS = 'keys';

const databases = new Set<IDBDatabase>();
const transactions = new Set<IDBTransaction>();

function follow(transaction: IDBTransaction): IDBTransaction {
  transactions.add(transaction);
  const end = () => transactions.delete(transaction);
  transaction.addEventListener('complete', end);
  transaction.addEventListener('abort', end);
  return transaction;
}

/**
 * An iPhone keeps a page that somebody leaves, together with what it has begun here: the next page would wait for that
 * for ever. Whoever comes back to the first one has it begin anew.
 */
function onLeave({ persisted }: PageTransitionEvent): void {
  // Without that, the last words may still be written.
  if (!persisted) return;
  for (const transaction of transactions) {
    try {
      transaction.abort();
    } catch {
      // It is over, and just hasn't said so.
    }
  }
  for (const database of databases) database.close();
  databases.clear();
}

// Tests in Node.js have no page.
globalThis.addEventListener?.('pagehide', onLeave);

interface Sealed {
  readonly iv: Uint8Array<ArrayBuffer>;
  readonly data: ArrayBuffer;
}

interface Opened {
  readonly database: IDBDatabase;
  readonly sealing: CryptoKey;
}

function done<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/** A phone without space takes the request, and refuses only in the end; a database that closes may never get there. */
async function written(transaction: IDBTransaction, request: IDBRequest): Promise<void> {
  const ended = new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });
  await Promise.all([done(request), ended]);
}

function change({ database }: Opened, request: (entries: IDBObjectStore) => IDBRequest): Promise<void> {
  const transaction = follow(database.transaction(ENTRIES, 'readwrite'));
  return written(transaction, request(transaction.objectStore(ENTRIES)));
}

const entriesOf = ({ database }: Opened) => follow(database.transaction(ENTRIES)).objectStore(ENTRIES);

async function sealed({ sealing }: Opened, content: BufferSource): Promise<Sealed> {
  const iv = crypto.getRandomValues(new Uint8Array(12));
  return { iv, data: await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, sealing, content) };
}

const unsealed = ({ sealing }: Opened, { iv, data }: Sealed): Promise<ArrayBuffer> =>
  crypto.subtle.decrypt({ name: 'AES-GCM', iv }, sealing, data);

const textOf = async (opened: Opened, entry: Sealed) => new TextDecoder().decode(await unsealed(opened, entry));

async function open(): Promise<Opened> {
  const opening = indexedDB.open(DATABASE, 1);
  opening.onupgradeneeded = () => {
    follow(opening.transaction!);
    opening.result.createObjectStore(ENTRIES);
    opening.result.createObjectStore(KEYS);
  };
  const database = await done(opening);
  databases.add(database);
  const known = await done<CryptoKey | undefined>(follow(database.transaction(KEYS)).objectStore(KEYS).get('key'));
  if (known) return { database, sealing: known };
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  const transaction = follow(database.transaction(KEYS, 'readwrite'));
  const keys = transaction.objectStore(KEYS);
  // Another tab may have been faster: its key counts then.
  const first = await done<CryptoKey | undefined>(keys.get('key'));
  if (!first) await written(transaction, keys.put(fresh, 'key'));
  return { database, sealing: first ?? fresh };
}

/** Values sealed with AES-GCM, under a key that the browser never gives out. */
export class BrowserSecureStore implements SecureStore {
  #opened: Promise<Opened> | undefined;
  #hasOpened = false;
  /** Where the browser gives this window no database, as in some private ones: they last as long as the window. */
  #unkept: Map<string, string> | undefined;

  /** Takes a slow phone as long as evaluating the app: whoever starts it may begin with this. */
  open(): void {
    this.#connect().catch(() => {});
  }

  read(key: string): Promise<string | undefined> {
    return this.#use(
      async (opened) => {
        const entry = await done<Sealed | undefined>(entriesOf(opened).get(key));
        return entry && textOf(opened, entry);
      },
      (unkept) => unkept.get(key),
    );
  }

  readAll(beginning = ''): Promise<Record<string, string>> {
    const isWanted = ([key]: [string, string]) => key.startsWith(beginning);
    return this.#use(
      async (opened) => {
        const entries = entriesOf(opened);
        const range = IDBKeyRange.bound(beginning, `${beginning}\uffff`);
        const [keys, values] = await Promise.all([
          done(entries.getAllKeys(range)),
          done<Sealed[]>(entries.getAll(range)),
        ]);
        const texts = await Promise.all(values.map((entry) => textOf(opened, entry)));
        return Object.fromEntries(keys.map((key, i) => [key, texts[i]!]));
      },
      (unkept) => Object.fromEntries([...unkept].filter(isWanted)),
    );
  }

  write(key: string, value: string): Promise<void> {
    return this.#use(
      async (opened) => {
        const entry = await sealed(opened, new TextEncoder().encode(value));
        await change(opened, (entries) => entries.put(entry, key));
      },
      (unkept) => void unkept.set(key, value),
    );
  }

  delete(key: string): Promise<void> {
    return this.#use(
      (opened) => change(opened, (entries) => entries.delete(key)),
      (unkept) => void unkept.delete(key),
    );
  }

  deleteAll(): Promise<void> {
    return this.#use(
      (opened) => change(opened, (entries) => entries.clear()),
      (unkept) => unkept.clear(),
    );
  }

  /** For what is too large to lie here itself. */
  withKey<T>(use: (key: CryptoKey) => Promise<T>): Promise<T> {
    return this.#use(({ sealing }) => use(sealing));
  }

  /** The browser may close the database at any time, such as to make room on the phone: then it is opened again. */
  async #use<T>(
    action: (opened: Opened) => Promise<T>,
    without?: (unkept: Map<string, string>) => T,
    attempts = 3,
  ): Promise<T> {
    if (this.#unkept && without) return without(this.#unkept);
    const connection = this.#connect();
    try {
      return await action(await connection);
    } catch (error) {
      if (isPhoneFull(error)) throw error;
      if (attempts > 1) {
        if (this.#opened === connection) this.#opened = undefined;
        return this.#use(action, without, attempts - 1);
      }
      if (this.#hasOpened || !without) throw error;
      this.#unkept ??= new Map();
      return without(this.#unkept);
    }
  }

  #connect(): Promise<Opened> {
    this.#opened ??= open().then(
      (opened) => {
        this.#hasOpened = true;
        return opened;
      },
      (error) => {
        this.#opened = undefined;
        throw error;
      },
    );
    return this.#opened;
  }
}

export const secureStore = new BrowserSecureStore();
