/** Keeps the files that were loaded last: the first to come is the first to go. */
export class LoadedFiles {
  readonly #files = new Map<string, Promise<Blob>>();
  readonly #most: number;

  constructor(most: number) {
    this.#most = most;
  }

  /** Loads it only once, however many ask while it is on its way. One that failed is tried anew. */
  find(key: string, load: () => Promise<Blob>): Promise<Blob> {
    const known = this.#files.get(key);
    if (known) return known;
    const [oldest] = this.#files.keys();
    if (oldest !== undefined && this.#files.size >= this.#most) this.#files.delete(oldest);
    const file = load();
    this.#files.set(key, file);
    file.catch(() => {
      if (this.#files.get(key) === file) this.#files.delete(key);
    });
    return file;
  }
}
