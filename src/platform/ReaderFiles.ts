import { StateController } from '~/core/container';
import { type ReadingFile, readingFiles } from '~/core/reading/readingFiles';

/** The service worker looks here for what the reader's worker asks for: see src/sw.ts. */
const CACHE = 'text-reader';
/** So long without a byte, and the connection is gone, whatever it says. */
const LONGEST_SILENCE_MS = 30_000;

const all: readonly ReadingFile[] = Object.values(readingFiles);

/** Brings the readers' files, 30 MB in all, to the phone, however long that takes. From then on they are there. */
export class ReaderFiles {
  /** How much has come, from 0 to 1; none while nothing is on its way. */
  readonly progress = new StateController<number | undefined>(undefined);
  readonly #files: readonly ReadingFile[];
  readonly #total: number;
  #bringing: Promise<void> | undefined;

  constructor(files = all) {
    this.#files = files;
    this.#total = files.reduce((sum, { megabytes }) => sum + megabytes, 0);
  }

  /** All who ask wait for the same download. After a failure the next one goes on with the file that was cut off. */
  bring(): Promise<void> {
    this.#bringing ??= this.#bringAll().catch((error) => {
      this.#bringing = undefined;
      throw error;
    });
    return this.#bringing;
  }

  async #bringAll(): Promise<void> {
    const cache = await openCache().catch(() => undefined);
    let arrived = 0;
    try {
      for (const { address, megabytes } of this.#files) {
        if (!(await cache?.match(address))) {
          await download(address, cache, (bytes) => this.#show(arrived + Math.min(bytes / 1e6, megabytes)));
        }
        arrived += megabytes;
      }
    } finally {
      this.progress.state = undefined;
    }
    if (cache) await forgetOthers(cache);
  }

  #show(megabytes: number): void {
    this.progress.state = Math.floor((100 * megabytes) / this.#total) / 100;
  }
}

/** None where no service worker would hand out what is in it. */
async function openCache(): Promise<Cache | undefined> {
  const installed = await navigator.serviceWorker?.getRegistration();
  return installed && caches.open(CACHE);
}

async function download(address: string, cache: Cache | undefined, onBytes: (sum: number) => void): Promise<void> {
  const silence = new AbortController();
  const listen = () => setTimeout(() => silence.abort(new Error('No connection')), LONGEST_SILENCE_MS);
  let timer = listen();
  try {
    const response = await fetch(address, { cache: 'no-cache', signal: silence.signal });
    if (!response.ok || !response.body) throw new Error(`The reader's files can't be had: ${response.status}`);
    // Where there is no room for it, the browser's own cache has to do.
    const kept = cache?.put(address, response.clone()).catch(() => {});
    let sum = 0;
    const count = (chunk: Uint8Array) => {
      clearTimeout(timer);
      timer = listen();
      sum += chunk.length;
      onBytes(sum);
    };
    await response.body.pipeTo(new WritableStream({ write: count }));
    await kept;
  } finally {
    clearTimeout(timer);
  }
}

/** Those of an earlier version. */
async function forgetOthers(cache: Cache): Promise<void> {
  const needed = all.map(({ address }) => new URL(address, location.href).href);
  for (const { url } of await cache.keys()) {
    if (!needed.includes(url)) await cache.delete(url);
  }
}

export const readerFiles = new ReaderFiles();

/** Whoever scans a code doesn't wait for the text reader. */
export const qrReaderFiles = new ReaderFiles([readingFiles.codes]);
