import { type JsonObject, onlyObject, onlyText } from '../utils/json';

/** Outlives what draws an entry, where its value does. */
export interface Memory {
  /** What stood there before somebody touched it, or when it was last saved; none while nobody has. */
  before?: string;
  /** The same since it was last on its way to be saved. */
  since?: string;
}

/** Something that can be typed or chosen in a page, a sheet or a dialog. */
export interface Entry {
  readonly memory: Memory;
  /** With which it is saved. None for what stands in no form. */
  readonly form?: object;
  /** What people read beside it. None for what is never written down, such as a code or a password. */
  readonly name?: string;
  /** What it holds: plain values, with days and files in them. */
  readonly read: () => unknown;
  /** Has it hold that, as if somebody had entered it. */
  readonly put: (value: unknown) => void;
}

/** The same for two values that say the same. A file is known by its size and its name. */
const contentOf = (value: unknown): string =>
  JSON.stringify(value ?? null, (_, part) => (part instanceof File ? [part.size, part.name] : part));

/** Somebody is about to change it. */
export function touch({ memory, read }: Pick<Entry, 'memory' | 'read'>): void {
  const content = contentOf(read());
  memory.before ??= content;
  memory.since ??= content;
}

const hasChanged = ({ memory: { before }, read }: Entry): boolean =>
  before !== undefined && before !== contentOf(read());

/**
 * All that can be entered in a page, a sheet or a dialog. It knows what somebody has changed and not saved, whoever
 * else may have changed the record meanwhile: no tap by mistake may throw that away.
 */
export class Entries {
  /** For a page that keeps all of it in a draft of its own. */
  isKept = false;
  /** For a long form: whoever leaves it by mistake finds it as it was, until it has been saved. */
  staysWhenLeft = false;
  readonly #there = new Set<Entry>();
  /** From an earlier run of the app, for what is still to come, by name and by place among those with the same one. */
  #kept: JsonObject = {};
  #isSaved = false;
  #submitted?: object;

  join(entry: Entry): () => void {
    this.#there.add(entry);
    // Not while its page is being drawn.
    if (Object.keys(this.#kept).length > 0) setTimeout(() => this.#putBack());
    return () => void this.#there.delete(entry);
  }

  /** Somebody is about to choose something in the form: of several chips, one may take the place of another. */
  touchChoices(form: object | undefined): void {
    for (const entry of this.#there) if (entry.form === form && typeof entry.read() === 'boolean') touch(entry);
  }

  get isChanged(): boolean {
    const waits = Object.keys(this.#kept).length > 0;
    return !this.isKept && (waits || [...this.#there].some(hasChanged));
  }

  /** Whether somebody has gone on after what is being saved was sent: that is not saved with it. */
  get isChangedSince(): boolean {
    return this.#isSaved && this.isChanged;
  }

  /** Whatever `submit` writes saves none of the other forms here. */
  submitting(form: object, submit: () => void): void {
    this.#submitted = form;
    try {
      submit();
    } finally {
      this.#submitted = undefined;
    }
  }

  /**
   * What is entered by now in the form that is being submitted is on its way, or with `savesPage` all of it. Call the
   * result once it has arrived.
   */
  send(savesPage: boolean): () => void {
    const form = this.#submitted;
    if (!form && !savesPage) return () => {};
    const sent = [...this.#there].filter((entry) => !form || !entry.form || entry.form === form);
    for (const { memory } of sent) memory.since = undefined;
    return () => {
      this.#isSaved = true;
      this.#kept = {};
      this.staysWhenLeft = false;
      // What the app itself has put there meanwhile, nobody has entered.
      for (const { memory } of sent) memory.before = memory.since;
    };
  }

  /** Somebody has given it up. */
  forget(): void {
    this.staysWhenLeft = false;
    this.#kept = {};
    for (const { memory } of this.#there) memory.before = undefined;
  }

  /** What was changed, to be put back in another run of the app, and what has not found its place in this one. */
  write(): JsonObject {
    const changed = this.#named().filter(([, entry]) => !this.isKept && hasChanged(entry));
    const written = changed.map(([name, { memory, read }]) => [name, { before: memory.before, value: read() }]);
    return { ...this.#kept, ...Object.fromEntries(written) };
  }

  /**
   * Has each entry hold what was written, also those that appear only when another one is chosen. What somebody has
   * entered since stays.
   */
  restore(written: JsonObject): void {
    this.#kept = written;
    this.#putBack();
  }

  #putBack(): void {
    for (const [name, entry] of this.#named()) if (hasChanged(entry)) delete this.#kept[name];
    this.#putKept();
  }

  #putKept(): void {
    // One by one: each may have others appear, or change them.
    const next = this.#named().find(([name]) => name in this.#kept);
    if (!next) return;
    const [name, entry] = next;
    const { [name]: kept, ...others } = this.#kept;
    this.#kept = others;
    const { before, value } = onlyObject(kept) ?? {};
    entry.memory.before ??= onlyText(before);
    entry.put(value);
    this.#putKept();
  }

  #named(): [string, Entry][] {
    const times = new Map<string, number>();
    return [...this.#there].flatMap((entry) => {
      const { name } = entry;
      if (name === undefined) return [];
      const time = (times.get(name) ?? 0) + 1;
      times.set(name, time);
      return [[time > 1 ? `${name} ${time}` : name, entry] as const];
    }) as [string, Entry][];
  }
}
