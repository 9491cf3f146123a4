const PAUSE_MS = 400;

/** Asks the server once the user pauses in typing. Only the answer to the latest question counts. */
export class DelayedLookup<T> {
  readonly #ask: () => Promise<T>;
  readonly #onAnswer: (answer: T) => void;
  #timer: ReturnType<typeof setTimeout> | undefined;
  #running: Promise<void> | undefined;

  constructor(ask: () => Promise<T>, onAnswer: (answer: T) => void) {
    this.#ask = ask;
    this.#onAnswer = onAnswer;
  }

  schedule(): void {
    this.cancel();
    this.#timer = setTimeout(() => void this.run(), PAUSE_MS);
  }

  run(): Promise<void> {
    this.cancel();
    const running = this.#ask().then((answer) => {
      if (this.#running !== running) return;
      this.#running = undefined;
      this.#onAnswer(answer);
    });
    this.#running = running;
    return running;
  }

  cancel(): void {
    clearTimeout(this.#timer);
    this.#timer = undefined;
    this.#running = undefined;
  }

  /** Asks again, and waits until the latest question is answered. */
  repeat(): Promise<void> {
    void this.run();
    return this.settle();
  }

  /** Asks now what waits to be asked, and waits until the latest question is answered. */
  async settle(): Promise<void> {
    while (this.#timer !== undefined || this.#running) await (this.#timer === undefined ? this.#running : this.run());
  }
}
