import { keyOf } from '../container/keyOf';
import type { KnownVersions } from './KnownVersions';

const whole = (value: unknown) => value;

/** A record as the server has it now, for a form that shows an earlier version with changes of its own. */
export class NewerRecord<T> {
  readonly now: T;
  /** Where something else is stored by now in the place of what was changed here. */
  readonly overtaken = new Set<keyof T>();
  readonly #known: Readonly<KnownVersions<T>>;

  constructor(now: T, known: Readonly<KnownVersions<T>>) {
    this.now = now;
    this.#known = known;
  }

  /** What a field has to show: its own text or choice if that is a change, else what is stored by now. */
  value<Value>(
    field: keyof T,
    shown: Value,
    read: (record: T) => Value,
    contentOf: (value: Value) => unknown = whole,
  ): Value {
    const isIn = (record: T, value: Value) => keyOf(contentOf(read(record))) === keyOf(contentOf(value));
    const stored = read(this.now);
    if (isIn(this.now, shown)) return shown;
    if (this.#known.every((record) => isIn(record, shown))) return stored;
    if (!this.#known.some((record) => isIn(record, stored))) this.overtaken.add(field);
    return shown;
  }

  /** What a list has to show, entry by entry: what several people add to a list, or take out, comes together. */
  list(
    field: keyof T,
    shown: readonly string[],
    read: (record: T) => readonly string[],
    idOf: (entry: string) => string = String,
    contentOf: (entry: string) => unknown = whole,
  ): readonly string[] {
    const find = (entries: readonly string[], id: string) => entries.find((entry) => idOf(entry) === id);
    const kept = shown.map((entry) =>
      this.value<string | undefined>(
        field,
        entry,
        (record) => find(read(record), idOf(entry)),
        (text) => text && contentOf(text),
      ),
    );
    const lists = [shown, ...this.#known.map(read)];
    const added = read(this.now).filter((entry) => !lists.some((entries) => find(entries, idOf(entry))));
    return [...kept.filter((entry) => entry !== undefined), ...added];
  }
}
