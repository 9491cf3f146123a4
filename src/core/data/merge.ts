import { keyOf } from '../container/keyOf';

/** What a colleague has put in the place of something that was changed here as well. */
export interface Overtaken {
  readonly field: string;
  readonly value: unknown;
}

type Group = Readonly<Record<string, unknown>>;

interface Merged {
  /** What to write. */
  readonly value: unknown;
  /** The version that was opened, as if it had held by then what a colleague has put in the place of a change. */
  readonly opened: unknown;
}

/** A form leaves a text empty where the record has none. */
const contentOf = (value: unknown) => keyOf(value === '' ? undefined : value);

export const isSame = (a: unknown, b: unknown): boolean => contentOf(a) === contentOf(b);

const isGroup = (value: unknown): value is Group =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** By what an entry of a list is known while its other fields change. */
const NAMES = ['id', 'code', 'key', 'workCatalogItemId', 'service', 'name'];

function nameOf(entry: unknown): string {
  const name = isGroup(entry) ? NAMES.find((field) => entry[field] !== undefined) : undefined;
  return name && isGroup(entry) ? `${name} ${entry[name]}` : contentOf(entry);
}

/** The entries of a list by their names; by their places where that is what counts, as in a week of seven days. */
function asGroup(value: unknown, hasPlaces: boolean): Group {
  if (!Array.isArray(value)) return isGroup(value) ? value : {};
  const names = value.map(nameOf);
  // Of two that have the same name, each is one.
  const timesBefore = (i: number) => names.slice(0, i).filter((name) => name === names[i]).length;
  return Object.fromEntries(value.map((entry, i) => [hasPlaces ? i : `${timesBefore(i)} ${names[i]}`, entry]));
}

/** Whether an entry can be told from others while it changes. The hours of a day can't. */
const isNamed = (entry: unknown) => !isGroup(entry) || NAMES.some((field) => entry[field] !== undefined);

/** Whether they are all groups, or all lists whose entries can be told apart. */
const areAlike = (versions: readonly unknown[]) =>
  versions.every(isGroup) || versions.every((value) => Array.isArray(value) && value.every(isNamed));

/** Takes versions of one group or list apart, and gives how to put `become` of each entry together again. */
function byEntry<T>(versions: readonly unknown[], become: (entries: readonly unknown[], name: string) => T) {
  const hasPlaces = versions.every((value) => Array.isArray(value) && value.every(Array.isArray));
  const groups = versions.map((value) => asGroup(value, hasPlaces));
  const names = [...new Set(groups.flatMap(Object.keys))];
  const entriesOf = (name: string) => groups.map((group) => group[name]);
  const parts = names.map((name) => [name, become(entriesOf(name), name)] as const);
  return (take: (part: T) => unknown) => {
    const there = parts.map(([name, part]) => [name, take(part)] as const).filter(([, value]) => value !== undefined);
    return versions.some(Array.isArray) ? there.map(([, value]) => value) : Object.fromEntries(there);
  };
}

/**
 * Brings together what several people have changed in a record since they opened it, entry by entry in its groups and
 * lists. Where two have changed the same value, `edited` wins, and `overtaken` hears of the other.
 */
export function merge(
  now: unknown,
  known: readonly unknown[],
  edited: unknown,
  overtaken: Overtaken[],
  field = '',
): Merged {
  const [opened] = known;
  if (known.every((version) => isSame(version, edited))) return { value: now, opened };
  if (isSame(now, edited) || known.some((version) => isSame(version, now))) return { value: edited, opened };
  // What both have begun, they have begun together.
  if (!areAlike([now, edited, ...known.filter((version) => version !== undefined)])) {
    overtaken.push({ field, value: now });
    return { value: edited, opened: now };
  }
  const isList = Array.isArray(now);
  const merged = byEntry([now, edited, ...known], ([entryNow, editedEntry, ...versions], name) =>
    merge(entryNow, versions, editedEntry, overtaken, isList ? field : name),
  );
  return { value: merged(({ value }) => value), opened: merged(({ opened }) => opened) };
}

/**
 * What somebody has seen of a record that stands as `now`, and whose form says `edited`: all of it, except where that is
 * something else, put over one of the `known` versions.
 */
export function seenOf(now: unknown, known: readonly unknown[], edited: unknown): unknown {
  const versions = [edited, ...known];
  if (versions.some((version) => isSame(version, now))) return now;
  if (!areAlike([now, ...versions].filter((version) => version !== undefined))) return known[0];
  return byEntry([now, ...versions], ([now, edited, ...known]) => seenOf(now, known, edited))((entry) => entry);
}
