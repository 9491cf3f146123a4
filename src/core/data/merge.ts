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
const NAMES = ['id', 'code', 'key', 'workCatalogItemId', 'name'];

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
  const all = [now, edited, ...known];
  const isList = Array.isArray(now);
  const isAlike = (value: unknown) => (isList ? Array.isArray(value) : isGroup(value));
  // What both have begun, they have begun together.
  if (!isAlike(now) || !isAlike(edited) || !known.every((value) => value === undefined || isAlike(value))) {
    overtaken.push({ field, value: now });
    return { value: edited, opened: now };
  }
  const hasPlaces = all.every((value) => Array.isArray(value) && value.every(Array.isArray));
  const [groupNow, groupEdited, ...groups] = all.map((value) => asGroup(value, hasPlaces)) as [
    Group,
    Group,
    ...Group[],
  ];
  const names = new Set([groupNow, groupEdited, ...groups].flatMap(Object.keys));
  const parts = [...names].map((name) => {
    const versions = groups.map((version) => version[name]);
    return [name, merge(groupNow[name], versions, groupEdited[name], overtaken, isList ? field : name)] as const;
  });
  const put = (which: keyof Merged) => {
    const there = parts.map(([name, part]) => [name, part[which]] as const).filter(([, value]) => value !== undefined);
    return isList ? there.map(([, value]) => value) : Object.fromEntries(there);
  };
  return { value: put('value'), opened: put('opened') };
}
