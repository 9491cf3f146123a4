import { StateController } from '../container/StateController';
import { isSettled } from '../data/outcome';
import { type JsonObject, listOf, onlyObject } from '../utils/json';

/** Names the entry that holds what was sent of a new record, and with which key. */
export const CREATION = 'creation';

/** Rises with whatever is entered, saved or given up, on any page. */
export const entering = new StateController(0);

/** Outlives what draws an entry, where its value does. */
export interface Memory {
  /** What stood there before somebody touched it, or when it was last saved; none while nobody has. */
  before?: string;
  /** What stood there when somebody touched it after it was last on its way to be saved. */
  since?: string;
  /** What stands there though nobody has typed it: it was handed along, and no question is asked about it. */
  handed?: string;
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

/** A stored record that is changed on a page. */
interface OpenRecord {
  /** What its form knows of it. */
  readonly known: readonly unknown[];
  /** It has something back that was entered when the form knew this of it. */
  readonly goOn: (earlier: readonly unknown[]) => void;
}

/** Two values that say the same have one content. A file is known by its size and its name. */
export const contentOf = (value: unknown): string =>
  JSON.stringify(value ?? null, (_, part) => (part instanceof File ? [part.size, part.name] : part));

/** Whether a field has to be filled in, which a star behind its name says, may have changed meanwhile. */
const plain = (name: string) => name.replace(' *', '');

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
  /** Of the page: it keeps all that is entered there. */
  hasOwnDraft = false;
  /** For a long form: whoever leaves it by mistake finds it as it was, until it has been saved. */
  staysWhenLeft = false;
  /** None where nothing stored is changed. */
  record?: OpenRecord;
  /** When somebody last did something on the page. */
  usedAt?: Temporal.Instant;
  /** It was sent, and nobody knows what came of it. */
  isUnanswered = false;
  /** Rises when the page is to be drawn anew. */
  readonly begun = new StateController(0);
  readonly #there = new Set<Entry>();
  /** From an earlier run of the app, for what is still to come, by name and by place among those with the same one. */
  #kept: JsonObject = {};
  /** What the form knew of its record by then. */
  #knownBefore: readonly unknown[] = [];
  #isSaved = false;
  #submitted?: object;

  join(entry: Entry): () => void {
    this.#there.add(entry);
    // Not while its page is being drawn.
    if (this.#waits) setTimeout(() => this.#putBack());
    return () => {
      this.#there.delete(entry);
      entering.state++;
    };
  }

  /** Somebody is about to choose something in the form: of several chips, one may take the place of another. */
  touchChoices(form: object | undefined): void {
    for (const entry of this.#there) if (entry.form === form && typeof entry.read() === 'boolean') touch(entry);
  }

  get isChanged(): boolean {
    const isMissed = (entry: Entry) => hasChanged(entry) && entry.memory.handed !== contentOf(entry.read());
    return !this.hasOwnDraft && (this.#waits || [...this.#there].some(isMissed));
  }

  /** Whether somebody has begun to change something. Unlike the change itself, it may be asked while drawing. */
  get isTouched(): boolean {
    return this.#waits || [...this.#there].some(({ memory }) => memory.before !== undefined);
  }

  /** Whether it is to be seen, and does not still wait for its place: what was sent since may have none any more. */
  get showsChange(): boolean {
    return [...this.#there].some(hasChanged);
  }

  get #waits(): boolean {
    return Object.keys(this.#kept).length > 0;
  }

  /** Whether a new record was sent, and may be there by now. */
  get isCreating(): boolean {
    return CREATION in this.#kept || [...this.#there].some((entry) => entry.name === CREATION && hasChanged(entry));
  }

  /** Since the page was begun. */
  get isSaved(): boolean {
    return this.#isSaved;
  }

  /** Whether somebody has gone on after what is being saved was sent: that is not saved with it. */
  get isChangedSince(): boolean {
    return this.#isSaved && this.isChanged;
  }

  /** The first that `submit` writes saves the form, and none of the others here. It may ask something before that. */
  async submitting(form: object, submit: () => unknown): Promise<void> {
    this.#submitted = form;
    try {
      await submit();
    } finally {
      if (this.#submitted === form) this.#submitted = undefined;
    }
  }

  /**
   * What is entered by now in the form that is being submitted is on its way, or with `savesPage` all of it. Call the
   * result once it has arrived, or with the error that came instead.
   */
  send(savesPage: boolean): (error?: unknown) => void {
    const form = this.#submitted;
    this.#submitted = undefined;
    if (!form && !savesPage) return () => {};
    const sent = [...this.#there].filter((entry) => !form || !entry.form || entry.form === form);
    for (const { memory } of sent) memory.since = undefined;
    const wasUnanswered = this.isUnanswered;
    this.isUnanswered = true;
    entering.state++;
    return (error) => {
      this.isUnanswered = error !== undefined && !isSettled(error, wasUnanswered);
      if (error === undefined) {
        this.#isSaved = true;
        this.#kept = {};
        this.staysWhenLeft = false;
        // What the app itself has put there meanwhile, nobody has entered.
        for (const { memory } of sent) memory.before = memory.since;
      }
      entering.state++;
    };
  }

  /** Somebody has given it up. */
  forget(): void {
    this.staysWhenLeft = false;
    this.isUnanswered = false;
    this.#kept = {};
    for (const { memory } of this.#there) memory.before = undefined;
  }

  /** What was changed, to be put back in another run of the app, and what has not found its place in this one. */
  write(): JsonObject {
    const changed = this.#named().filter(([, entry]) => !this.hasOwnDraft && hasChanged(entry));
    const written = changed.map(([name, { read }]) => [name, { value: read() }]);
    const entered = { ...this.#kept, ...Object.fromEntries(written) };
    if (Object.keys(entered).length === 0) return {};
    return { entered, known: this.record?.known ?? this.#knownBefore };
  }

  /**
   * Has each entry hold what was written, also those that appear only when another one is chosen. What somebody has
   * entered since stays.
   */
  restore(written: JsonObject): void {
    this.#take(written);
    this.#putBack();
  }

  /** Has the page drawn anew, as it is stored. Of what was entered there, only `written` stays. */
  beginAnew(written: JsonObject): void {
    this.forget();
    this.#isSaved = false;
    this.usedAt = undefined;
    this.#take(written);
    this.begun.state++;
  }

  #take({ entered, known }: JsonObject): void {
    this.#kept = Object.fromEntries(
      Object.entries(onlyObject(entered) ?? {}).map(([name, kept]) => [plain(name), kept]),
    );
    this.#knownBefore = listOf(known, (version) => version);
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
    touch(entry);
    this.touchChoices(entry.form);
    entry.put(onlyObject(kept)?.value);
    if (this.#knownBefore.length > 0) this.record?.goOn(this.#knownBefore);
    this.#putKept();
  }

  #named(): [string, Entry][] {
    const times = new Map<string, number>();
    return [...this.#there].flatMap((entry) => {
      if (entry.name === undefined) return [];
      const name = plain(entry.name);
      const time = (times.get(name) ?? 0) + 1;
      times.set(name, time);
      return [[time > 1 ? `${name} ${time}` : name, entry] as const];
    }) as [string, Entry][];
  }
}
