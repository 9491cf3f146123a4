import { type JsonObject, list, text } from '~/core/utils/json';
import { api } from './requests';

/**
 * For `takes`: finds the record that was added to the list at `url`, and that is none of those the user has `known`
 * there. Where nobody knows any, it can't be told from others.
 */
export const addedTo =
  (url: string, known: readonly { readonly id: string }[] | undefined, isIt: (record: JsonObject) => boolean) =>
  async () =>
    known && list(await api.get(url)).find((record) => isIt(record) && !known.some(({ id }) => id === text(record.id)));
