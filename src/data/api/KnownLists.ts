/** Searches in them are lists as well. */
const MOST = 20;

interface KnownList {
  readonly etag: string;
  readonly records: readonly unknown[];
}

/** What a list holds: as it has just come, or as it was read before when nothing has changed since. */
export type ListReply =
  { readonly known: readonly unknown[] } | { readonly sent: Blob; keep(records: readonly unknown[]): void };

/**
 * Long lists as they were last read. While nothing changes in one, it neither travels nor is it read again, and whoever has
 * drawn it gets the same array.
 */
export class KnownLists {
  readonly #lists = new Map<string, KnownList>();
  /** By what the server knows who has asked last. Nobody is left anything by somebody else. */
  owner: string | null = null;

  belongTo(authorization: string | null): void {
    if (authorization !== this.owner) this.#lists.clear();
    this.owner = authorization;
  }

  find(address: string): KnownList | undefined {
    return this.#lists.get(address);
  }

  keep(address: string, etag: string | undefined, records: readonly unknown[]): void {
    this.#lists.delete(address);
    if (etag) this.#lists.set(address, { etag, records });
    const [oldest] = this.#lists.keys();
    if (oldest !== undefined && this.#lists.size > MOST) this.#lists.delete(oldest);
  }
}
