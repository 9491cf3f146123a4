/** Keeps the files that were loaded last: the first to come is the first to go. */
export class LoadedFiles {
  readonly #files = new Map<string, Blob>();
  readonly #most: number;

  constructor(most: number) {
    this.#most = most;
  }

  async find(key: string, load: () => Promise<Blob>): Promise<Blob> {
    const known = this.#files.get(key);
    if (known) return known;
    const file = await load();
    const [oldest] = this.#files.keys();
    if (oldest !== undefined && this.#files.size >= this.#most) this.#files.delete(oldest);
    this.#files.set(key, file);
    return file;
  }
}
