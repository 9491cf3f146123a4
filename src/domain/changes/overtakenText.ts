/*
 * Puts into Turkish what others have stored in a record where the member's edit collides with it.
 * A table of names, shaped like the record, is walked field by field and group by group, and
 * fields without a name are passed over. `merge` decides whether a field collides, `told` words
 * the stored value, and `overtakenText` joins the results into one message.
 */
import { isSame, merge, type Overtaken } from '~/core/data/merge';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { text } from '~/core/utils/json';

type Words = (now: unknown, before: unknown) => string;
type Name = string | readonly [label: string, words: Words];

/** `FieldNames` of any record. */
interface Names extends Readonly<Record<string, Name | Names | undefined>> {}

/**
 * A label with its words is an array, so any other object is a nested group.
 */
const isGroup = (name: Name | Names): name is Names => typeof name === 'object' && !Array.isArray(name);

const namesOf = (names: object) => Object.entries({ ...names } as Names);

/**
 * A group that is missing in some version gives undefined for its fields instead of throwing.
 */
const at = (record: unknown, field: string) => (record as Readonly<Record<string, unknown>> | undefined)?.[field];

const asItIs: Words = (value) => {
  if (value instanceof Temporal.PlainDate) return FormatUtils.date(value);
  if (value instanceof Temporal.Instant) return FormatUtils.dateTime(value);
  if (typeof value === 'boolean') return value ? 'Var' : 'Yok';
  return text(value);
};

/** "Telefon «0532 555 01 01»" */
function told(name: Name, now: unknown, before: unknown): string {
  const [label, words] = typeof name === 'string' ? [name, asItIs] : name;
  // Comes before `words`, which therefore needn't deal with a missing value.
  if (isSame(now, undefined)) return `${label} (boş)`;
  const shown = words(now, before);
  return joined([label, shown && `«${shown}»`], ' ');
}

/** What stands `now` in some fields of a record. */
export const fieldsTold = (names: object, fields: ReadonlySet<unknown>, now: object, before: object): string[] =>
  namesOf(names).flatMap(([field, name]) =>
    name && !isGroup(name) && fields.has(field) ? [told(name, at(now, field), at(before, field))] : [],
  );

/** What others have put in a record where `edited` has something else, field by field. */
export const newsIn = (names: object, now: unknown, known: readonly unknown[], edited: unknown): string[] =>
  namesOf(names).flatMap(([field, name]) => {
    if (!name) return [];
    // Every known version is kept as a base for `merge`; the first also serves as `before` when a
    // list tells its changes.
    const [there, entered, ...before] = [now, edited, ...known].map((version) => at(version, field));
    if (isGroup(name)) return newsIn(name, there, before, entered);
    const overtaken: Overtaken[] = [];
    // Called for what it adds to `overtaken`; the merged value isn't used.
    merge(there, before, entered, overtaken);
    return overtaken.length > 0 ? [told(name, there, before[0])] : [];
  });

/** Members and vehicle owners read it, whom the app addresses in different ways. */
export const overtakenText = (news: readonly string[]): string =>
  `Bu arada değişti: ${news.join(', ')}. Yazılanı kontrol edip yeniden kaydetmek gerekiyor.`;
