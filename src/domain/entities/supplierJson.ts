import type { ListPage } from '~/core/data/PagedList';
import { FormatError } from '~/core/utils/errors';
import { integer, type JsonObject, listOf, onlyObject } from '~/core/utils/json';

/**
 * How the records of parts suppliers are read: what their shops leave out or write in another form has a value of its
 * own, and keeps nothing else from being shown.
 */

export const whole = (value: unknown): number | undefined => integer(typeof value === 'string' ? value.trim() : value);

export { numberLike as real } from '~/core/utils/json';

export const records = <T>(value: unknown, read: (json: JsonObject) => T): T[] => listOf(value, onlyObject).map(read);

/** A page in place of JSON, such as a hotel's sign-in, must not pass for an order that was taken. */
export function replyOf(body: unknown): JsonObject {
  if (typeof body === 'string') throw new FormatError('JSON was expected');
  return onlyObject(body) ?? {};
}

export function pageOf<T>({ data, meta }: JsonObject, read: (json: JsonObject) => T): ListPage<T> {
  const { current_page, last_page } = onlyObject(meta) ?? {};
  return { items: records(data, read), page: whole(current_page) ?? 1, lastPage: whole(last_page) ?? 1 };
}
