import type { JsonObject } from '../utils/json';
import { isSame } from './merge';

/**
 * An update of a record that stands as `before`, in the words in which the server has `told` it. What nobody changed goes
 * back as it came: the app may have read less in it than there is. What the server keeps from a member, such as a
 * customer's phone, is empty in every form, and left out: sent back like that, it would be lost.
 */
export function asTold(update: JsonObject, before: JsonObject, told: JsonObject): JsonObject {
  const fields = Object.entries(update).flatMap(([name, value]) => {
    if (!isSame(value, before[name])) return [[name, partsAsTold(value, before[name], told[name])]];
    return name in told ? [[name, told[name]]] : [];
  });
  return Object.fromEntries(fields);
}

/** Entries of a list that are still the same keep what a newer server has added to them. */
function partsAsTold(value: unknown, before: unknown, told: unknown): unknown {
  if (!Array.isArray(value) || !Array.isArray(before) || !Array.isArray(told)) return value;
  // One that could not be read is missing here: nobody knows then which is which.
  if (before.length !== told.length) return value;
  return value.map((entry) => {
    const place = before.findIndex((other) => isSame(other, entry));
    return place < 0 ? entry : told[place];
  });
}
