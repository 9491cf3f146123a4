import { StateController } from '../container';

export type PhotoUploadState = 'queued' | 'uploading' | 'failed';

export interface PhotoUploadItem<T> {
  readonly value: T;
  readonly state: PhotoUploadState;
  /** Why the last attempt failed. */
  readonly error?: unknown;
}

interface PhotoUploadOptions {
  /** How many are worked on at once. */
  readonly concurrency?: number;
  /** Nothing is left to do: how many were done since the last time, and how many could not be. */
  readonly onDrained?: (uploaded: number, failed: number) => void;
}

/**
 * Works through what it is given, a few at a time: photos to upload, or to prepare and have classified. What is done
 * leaves the queue; what fails stays in its place until somebody has it tried again, or gives it up. Whatever was
 * queued is done also after `dispose`.
 */
export class PhotoUploadQueue<T> extends StateController<readonly PhotoUploadItem<T>[]> {
  readonly #upload: (value: T) => Promise<unknown>;
  readonly #concurrency: number;
  readonly #onDrained: PhotoUploadOptions['onDrained'];
  #items: readonly PhotoUploadItem<T>[] = [];
  #running = 0;
  #uploaded = 0;
  #failed = 0;

  constructor(upload: (value: T) => Promise<unknown>, { concurrency = 3, onDrained }: PhotoUploadOptions = {}) {
    super([]);
    this.#upload = upload;
    this.#concurrency = Math.max(1, concurrency);
    this.#onDrained = onDrained;
  }

  get items(): readonly PhotoUploadItem<T>[] {
    return this.#items;
  }

  /** Those that wait or are on their way. */
  get pendingCount(): number {
    return this.#items.length - this.failedCount;
  }

  get failedCount(): number {
    return this.#items.filter(({ state }) => state === 'failed').length;
  }

  enqueue(values: readonly T[]): void {
    this.#show([...this.#items, ...values.map((value) => ({ value, state: 'queued' as const }))]);
    this.#pump();
  }

  retryFailed(): void {
    this.#show(this.#items.map((item) => (item.state === 'failed' ? { value: item.value, state: 'queued' } : item)));
    this.#pump();
  }

  discardFailed(isOver: (value: T) => boolean): void {
    const left = this.#items.filter(({ value, state }) => state !== 'failed' || !isOver(value));
    if (left.length < this.#items.length) this.#show(left);
  }

  #show(items: readonly PhotoUploadItem<T>[]): void {
    this.#items = items;
    this.state = items;
  }

  #replace(item: PhotoUploadItem<T>, ...by: PhotoUploadItem<T>[]): void {
    this.#show(this.#items.flatMap((other) => (other === item ? by : [other])));
  }

  #pump(): void {
    while (this.#running < this.#concurrency) {
      const next = this.#items.find(({ state }) => state === 'queued');
      if (!next) return;
      void this.#run(next);
    }
  }

  async #run(queued: PhotoUploadItem<T>): Promise<void> {
    const { value } = queued;
    const item: PhotoUploadItem<T> = { value, state: 'uploading' };
    this.#running++;
    this.#replace(queued, item);
    try {
      await this.#upload(value);
      this.#uploaded++;
      this.#replace(item);
    } catch (error) {
      this.#failed++;
      this.#replace(item, { value, state: 'failed', error });
    }
    this.#running--;
    this.#pump();
    this.#reportDrain();
  }

  #reportDrain(): void {
    if (!this.mounted || this.pendingCount > 0) return;
    const [uploaded, failed] = [this.#uploaded, this.#failed];
    this.#uploaded = 0;
    this.#failed = 0;
    this.#onDrained?.(uploaded, failed);
  }
}
