/** Lets frames to the reader one at a time: one that waited for it would be an old one. */
export class FrameTurns {
  #busy = false;
  #lastAt = Number.NEGATIVE_INFINITY;

  /** Whether the reader is free, and the last frame so long ago. */
  isDue(intervalMs: number): boolean {
    return !this.#busy && performance.now() - this.#lastAt >= intervalMs;
  }

  /** A frame that can't be read is one frame less, and no more. */
  async take(read: () => Promise<void>): Promise<void> {
    this.#lastAt = performance.now();
    await this.whileBusy(read);
  }

  async whileBusy(work: () => Promise<void>): Promise<void> {
    this.#busy = true;
    await work().catch(() => {});
    this.#busy = false;
  }
}
