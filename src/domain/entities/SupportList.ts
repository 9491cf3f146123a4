import { dataOf, type JsonObject, listOf, onlyObject, onlyText, text } from '~/core/utils/json';
import { SupportRequestRow } from './SupportRequestRow';

/** What a request can be about. */
export interface SupportCategory {
  readonly key: string;
  readonly label: string;
  /** What helps the support team with such a request. */
  readonly note?: string;
}

/** The workshop's requests, and what a new one can be about. */
export interface SupportList {
  readonly requests: readonly SupportRequestRow[];
  readonly categories: readonly SupportCategory[];
}

const readCategory = (json: JsonObject): SupportCategory => ({
  key: text(json.key),
  label: text(json.label),
  note: onlyText(json.note),
});

export const SupportList = {
  fromReply: (body: unknown): SupportList => ({
    requests: listOf(dataOf(body), onlyObject).map(SupportRequestRow.fromJson),
    categories: listOf(onlyObject(onlyObject(body)?.meta)?.categories, onlyObject).map(readCategory),
  }),
};
