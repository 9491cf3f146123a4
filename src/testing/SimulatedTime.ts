import { startClock } from '../../scripts/testClock.mjs';

interface Timer {
  readonly id: number;
  readonly at: number;
  readonly call: () => void;
  /** Of the app, as opposed to the world around it. */
  readonly ofApp: boolean;
}

const { Date: SystemDate, setTimeout: setSystemTimeout, clearTimeout: clearSystemTimeout } = globalThis;

/** Everything that can happen without time passing has happened. */
const settled = () => new Promise<void>((resolve) => setImmediate(resolve));

/**
 * A clock that jumps from one timer to the next, so that a day takes a few milliseconds. While it is installed, dates
 * and timers of the whole process follow it.
 */
export class SimulatedTime {
  #now: number;
  #timers: Timer[] = [];
  #lastId = 0;
  readonly #work = new Set<Promise<unknown>>();

  constructor(start: string) {
    this.#now = SystemDate.parse(start);
  }

  get now(): number {
    return this.#now;
  }

  install(): () => void {
    startClock(this.#now, () => this.#now);
    globalThis.setTimeout = ((call: (...args: unknown[]) => void, ms = 0, ...args: unknown[]) =>
      this.#add(() => call(...args), ms, true)) as unknown as typeof setTimeout;
    globalThis.clearTimeout = ((id?: unknown) => this.#remove(id)) as typeof clearTimeout;
    // Done by other threads, whose time is not that of the day.
    const { arrayBuffer } = Blob.prototype;
    const digest = crypto.subtle.digest.bind(crypto.subtle);
    const stopFor = <T>(work: Promise<T>) => this.stopFor(work);
    Blob.prototype.arrayBuffer = function () {
      return stopFor(arrayBuffer.call(this));
    };
    crypto.subtle.digest = (...what) => stopFor(digest(...what));
    return () => {
      Blob.prototype.arrayBuffer = arrayBuffer;
      crypto.subtle.digest = digest;
      globalThis.Date = SystemDate;
      globalThis.setTimeout = setSystemTimeout;
      globalThis.clearTimeout = clearSystemTimeout;
    };
  }

  /** For what goes on in the world, whether or not the app runs. */
  pause(ms: number): Promise<void> {
    return new Promise((resolve) => this.#add(resolve, ms, false));
  }

  /**
   * For what takes no time of the day, however long this process needs for it, such as taking files out of a request.
   */
  stopFor<T>(work: Promise<T>): Promise<T> {
    const isDone = () => void this.#work.delete(work);
    this.#work.add(work);
    work.then(isDone, isDone);
    return work;
  }

  /** The app was ended: none of its timers will ring. */
  endApp(): void {
    this.#timers = this.#timers.filter(({ ofApp }) => !ofApp);
  }

  /** Lets time pass until then; false when nothing is left that could happen. */
  async passUntil(isOver: () => boolean): Promise<boolean> {
    for (;;) {
      do await settled();
      while (this.#work.size > 0);
      if (isOver()) return true;
      const next = this.#timers.shift();
      if (!next) return false;
      this.#now = next.at;
      next.call();
    }
  }

  #add(call: () => void, ms: number, ofApp: boolean): number {
    const timer = { id: ++this.#lastId, at: this.#now + Math.max(0, Math.ceil(ms)), call, ofApp };
    const after = this.#timers.findLastIndex(({ at }) => at <= timer.at);
    this.#timers.splice(after + 1, 0, timer);
    return timer.id;
  }

  #remove(id: unknown): void {
    this.#timers = this.#timers.filter((timer) => timer.id !== id);
  }
}
