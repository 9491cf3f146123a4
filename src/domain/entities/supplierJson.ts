import type { ListPage } from '~/core/data/PagedList';
import { FormatError } from '~/core/utils/errors';
import { integer, type JsonObject, onlyObject, records } from '~/core/utils/json';

/** A page in place of JSON, such as a hotel's sign-in, must not pass for an order that was taken. */
export function replyOf(body: unknown): JsonObject {
  if (typeof body === 'string') throw new FormatError('JSON was expected');
  return onlyObject(body) ?? {};
}

export function pageOf<T>({ data, meta }: JsonObject, read: (json: JsonObject) => T): ListPage<T> {
  const { current_page, last_page } = onlyObject(meta) ?? {};
  return { items: records(data, read), page: integer(current_page) ?? 1, lastPage: integer(last_page) ?? 1 };
}
