import type { JsonObject } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

/** With how the form shows what stands there `now`. Of a list, that is what has changed since `before`. */
type Worded<V> = readonly [name: string, words: (now: V, before: V | undefined) => string];

/** Texts, times, and yes or no, are shown as they are. */
type IsPlain<V> = [V] extends [boolean | Moment] ? true : string extends V ? true : false;

type FieldName<V> =
  Worded<V> | (IsPlain<V> extends true ? string : never) | (V extends JsonObject ? FieldNames<V> : never);

/**
 * What the form of a record calls its fields, to tell what a colleague has put there meanwhile. Whoever changes the
 * record can only send what is named here; without a name is what nobody enters by itself.
 */
export type FieldNames<T, Named extends keyof T = keyof T> = {
  readonly [Field in Named]: FieldName<NonNullable<T[Field]>> | undefined;
};
