import type { OcrLine } from '~/core/reading/OcrLine';
import type { TextInterest } from '~/core/reading/TextInterest';
import { type ReaderFiles, readerFiles } from './ReaderFiles';

/** To the worker: a picture to read, or none to get ready. */
export interface ReadingTask {
  readonly id: number;
  readonly picture?: ImageBitmap | VideoFrame;
  readonly interest: TextInterest;
}

/** From the worker. */
export interface ReadingAnswer {
  readonly id: number;
  readonly lines: OcrLine[];
  readonly error?: unknown;
}

interface Waiting {
  readonly resolve: (lines: OcrLine[]) => void;
  readonly reject: (reason: unknown) => void;
}

/** Scans often follow each other, and loading takes longer than a scan. */
const KEPT_FOR_MS = 60_000;
/** A worker that the phone has killed doesn't say so. Loading what is there may take a slow phone a while. */
const LONGEST_MS = 20_000;
const LONGEST_LOADING_MS = 60_000;

/** The one worker that reads text. It goes when nobody has needed it for a while, and after any failure. */
export class SharedReader {
  #worker: Worker | undefined;
  #loading: Promise<unknown> | undefined;
  #users = 0;
  #tasks = 0;
  #leaving: ReturnType<typeof setTimeout> | undefined;
  readonly #waiting = new Map<number, Waiting>();
  readonly #files: Pick<ReaderFiles, 'bring' | 'progress'>;

  constructor(files: Pick<ReaderFiles, 'bring' | 'progress'> = readerFiles) {
    this.#files = files;
  }

  async open(): Promise<void> {
    this.#users++;
    clearTimeout(this.#leaving);
    await this.#load();
  }

  /** Waits until it has loaded. */
  async warmUp(onDownload: (part: number) => void): Promise<void> {
    const { progress } = this.#files;
    const tell = (part: number | undefined) => part !== undefined && onDownload(part);
    tell(progress.state);
    const stop = progress.listen(tell);
    await this.#load().finally(stop);
  }

  close(): void {
    this.#users--;
    if (this.#users > 0) return;
    this.#leaving = setTimeout(() => this.#worker && this.#end(unneeded()), KEPT_FOR_MS);
  }

  async read(picture: Blob | VideoFrame, interest: TextInterest): Promise<OcrLine[]> {
    const image = picture instanceof Blob ? await createImageBitmap(picture) : picture;
    await this.#load();
    return this.#answerWithin(LONGEST_MS, interest, image);
  }

  #load(): Promise<unknown> {
    this.#loading ??= this.#begin();
    return this.#loading;
  }

  async #begin(): Promise<void> {
    try {
      await this.#files.bring();
      if (this.#users === 0) throw unneeded();
    } catch (error) {
      this.#loading = undefined;
      throw error;
    }
    this.#worker = this.#start();
    await this.#answerWithin(LONGEST_LOADING_MS, 'plates');
  }

  #start(): Worker {
    const worker = new Worker(new URL('./worker.ts', import.meta.url), { type: 'module' });
    worker.onerror = ({ message }) => this.#end(new Error(`The text reader failed: ${message}`));
    worker.onmessage = ({ data: { id, lines, error } }: MessageEvent<ReadingAnswer>) => {
      if (error) this.#end(error);
      this.#waiting.get(id)?.resolve(lines);
      this.#waiting.delete(id);
    };
    return worker;
  }

  #answerWithin(limit: number, interest: TextInterest, picture?: ImageBitmap | VideoFrame): Promise<OcrLine[]> {
    const tooLong = setTimeout(() => this.#end(new Error('The text reader does not answer')), limit);
    return this.#ask(interest, picture).finally(() => clearTimeout(tooLong));
  }

  #ask(interest: TextInterest, picture?: ImageBitmap | VideoFrame): Promise<OcrLine[]> {
    const id = this.#tasks++;
    return new Promise((resolve, reject) => {
      this.#waiting.set(id, { resolve, reject });
      this.#worker?.postMessage({ id, picture, interest } satisfies ReadingTask, picture ? [picture] : []);
    });
  }

  #end(reason: unknown): void {
    this.#worker?.terminate();
    this.#worker = undefined;
    this.#loading = undefined;
    for (const { reject } of this.#waiting.values()) reject(reason);
    this.#waiting.clear();
  }
}

const unneeded = () => new Error('The text reader is no longer open');

export const sharedReader = new SharedReader();
