import { StateController } from '~/core/container';
import { type ReadingFile, readingFiles } from '~/core/reading/readingFiles';
import { inBackground } from './background';
import { type Download, READER_CACHE } from './downloadFile';

/** Their sizes are known to a tenth of a megabyte. */
const ROUNDED = 0.1;

const all: readonly ReadingFile[] = Object.values(readingFiles);

/** As a page that takes in so much at a time would stand still. */
const downloadInBackground: Download = (file, onBytes) =>
  inBackground(new Worker(new URL('./downloadFile.worker.ts', import.meta.url), { type: 'module' }), file, onBytes);

/** Brings the readers' files, 30 MB in all, to the phone, however long that takes. From then on they are there. */
export class ReaderFiles {
  /** How much has come, from 0 to 1; none while nothing is on its way. */
  readonly progress = new StateController<number | undefined>(undefined);
  readonly #files: readonly ReadingFile[];
  readonly #total: number;
  readonly #download: Download;
  #bringing: Promise<void> | undefined;

  constructor(files = all, download = downloadInBackground) {
    this.#files = files;
    this.#download = download;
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

  /** Brings them for somebody who may need them one day: not where the phone is to save data. */
  async bringAhead(): Promise<void> {
    if (!savesData()) await this.bring();
  }

  async #bringAll(): Promise<void> {
    const cache = await openCache().catch(() => undefined);
    let arrived = 0;
    try {
      for (const { address, megabytes } of this.#files) {
        if (!(await cache?.match(address))) {
          let size = 0;
          await this.#download({ address, isKept: cache !== undefined }, (bytes) => {
            size = bytes / 1e6;
            this.#show(arrived + Math.min(size, megabytes));
          });
          // While a release is being uploaded, a host sends its page, or half a file, for what is still missing.
          if (size < megabytes - ROUNDED) {
            await cache?.delete(address);
            throw new Error(`${address} is not there yet`);
          }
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

/** Only some browsers tell. */
const savesData = () => (navigator as { connection?: { saveData?: boolean } }).connection?.saveData === true;

/** None where no service worker would hand out what is in it. */
async function openCache(): Promise<Cache | undefined> {
  const installed = await navigator.serviceWorker?.getRegistration();
  return installed && caches.open(READER_CACHE);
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
