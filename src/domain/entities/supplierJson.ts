/*
 * Reads one page of a paged reply; where `meta` gives no usable numbers, it counts as page 1 of 1.
 */
import type { ListPage } from '~/core/data/PagedList';
import { integer, type JsonObject, onlyObject, records } from '~/core/utils/json';

export function pageOf<T>({ data, meta }: JsonObject, read: (json: JsonObject) => T): ListPage<T> {
  const { current_page, last_page } = onlyObject(meta) ?? {};
  return { items: records(data, read), page: integer(current_page) ?? 1, lastPage: integer(last_page) ?? 1 };
}
