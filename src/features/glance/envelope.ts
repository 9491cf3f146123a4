import { isObject, type JsonObject, onlyObject } from '~/core/utils/json';

/** The object of a reply, with or without its `data` envelope; an empty one when it is no object. */
export function envelope(body: unknown): JsonObject {
  if (!isObject(body)) return {};
  return onlyObject(body.data) ?? body;
}
