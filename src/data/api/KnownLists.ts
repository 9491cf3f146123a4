import { IstanbulTime } from '~/core/utils/IstanbulTime';

/** Searches in them are lists as well. */
const MOST = 20;

type Records = readonly (object | undefined)[];

interface KnownList {
  readonly etag: string;
  readonly records: Records;
  readonly readOn: Temporal.PlainDate;
}

/** What a list holds: as it has just come, or as it was read before when nothing has changed since. */
export type ListReply = { readonly known: Records } | { readonly sent: Blob; keep(records: Records): void };

/**
 * Long lists as they were last read. While nothing changes in one, it neither travels nor is it read again, and whoever
 * has drawn it gets the same records. On another day they are new ones, for rows that say "Bugün" to be drawn anew.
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
    const known = this.#lists.get(address);
    const readOn = IstanbulTime.today();
    if (!known || known.readOn.equals(readOn)) return known;
    const ofToday = { ...known, readOn, records: known.records.map((record) => record && { ...record }) };
    this.#lists.set(address, ofToday);
    return ofToday;
  }

  keep(address: string, etag: string | undefined, records: Records): void {
    this.#lists.delete(address);
    if (etag) this.#lists.set(address, { etag, records, readOn: IstanbulTime.today() });
    const [oldest] = this.#lists.keys();
    if (oldest !== undefined && this.#lists.size > MOST) this.#lists.delete(oldest);
  }
}
