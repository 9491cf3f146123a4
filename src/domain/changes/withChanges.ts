import type { KnownVersions } from '~/core/data/KnownVersions';
import { isSame, merge, seenOf } from '~/core/data/merge';
import { MessageError } from '~/core/utils/errors';
import type { FieldNames } from './FieldNames';
import { newsIn, overtakenText } from './overtakenText';

/** The names of the fields in which two records differ, by value. */
export function differences<T extends object>(a: T, b: T): (keyof T)[] {
  const fields = Object.keys({ ...a, ...b }) as (keyof T)[];
  return fields.filter((field) => !isSame(a[field], b[field]));
}

/**
 * The record as it stands now, with whatever `edited` has changed in one of the `known` versions. An update sends whole
 * records: built like this, it leaves alone what colleagues have done meanwhile. What they have put in the place of
 * such a change is told first, once. From then on `edited` is known as well: it may be stored although no answer comes.
 */
export function withChanges<T extends object, Named extends keyof T>(
  names: FieldNames<T, Named>,
  current: T,
  known: T[],
  edited: T,
): Pick<T, Named> {
  const { value, opened } = merge(current, known, edited, []);
  const news = newsIn(names, current, known, edited);
  if (news.length > 0) {
    known.push(opened as T);
    throw new MessageError(overtakenText(news));
  }
  known.push(edited);
  return value as T;
}

/**
 * The record for a form that stays open while it changes: what was entered there goes on being a change. What a
 * colleague has put in its place is told when it is saved.
 */
export function followed<T extends object>(current: T, known: KnownVersions<T>, edited: T): T {
  const value = merge(current, known, edited, []).value as T;
  known.splice(0, known.length, seenOf(current, known, value) as T);
  return value;
}
