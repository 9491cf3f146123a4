import { keyOf } from '../container/keyOf';
import type { JsonObject } from '../utils/json';

/** A form leaves a text empty where the record has none. */
const contentOf = (value: unknown) => keyOf(value === '' ? undefined : value);

/** The names of the fields in which two records differ, by value. */
export function differences<T extends object>(a: T, b: T): (keyof T)[] {
  const fields = Object.keys({ ...a, ...b }) as (keyof T)[];
  return fields.filter((field) => contentOf(a[field]) !== contentOf(b[field]));
}

/**
 * The record as it stands now, with whatever `edited` has changed in one of the `known` versions. An update sends whole
 * records: built like this, it leaves alone what colleagues have done to the other fields meanwhile. From then on
 * `edited` is known as well: it may be stored although no answer comes.
 */
export function withChanges<T extends object>(current: T, known: T[], edited: T): T {
  const changed = known.flatMap((version) => differences(version, edited)).map((field) => [field, edited[field]]);
  known.push(edited);
  return { ...current, ...Object.fromEntries(changed) };
}

/**
 * An update, less what the server has not `told` and nobody has changed. What a member may not see, such as a customer's
 * phone, is empty in every form: sent back like that, it would be lost.
 */
export function withoutUntold(update: JsonObject, before: JsonObject, told: JsonObject): JsonObject {
  const changed = differences(before, update);
  return Object.fromEntries(Object.entries(update).filter(([name]) => name in told || changed.includes(name)));
}
