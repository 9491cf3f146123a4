import { isSame } from '~/core/data/merge';
import { isObject, type JsonObject, onlyObject } from '~/core/utils/json';

/**
 * An update of a record that stands as `before`, in the words in which the server has `told` it. What nobody changed
 * goes back as it came: the app may have read less in it than there is. What the server keeps from a member, such as a
 * customer's phone, is empty in every form, and left out: sent back like that, it would be lost.
 */
export function asTold(update: JsonObject, before: JsonObject, told: JsonObject): JsonObject {
  const fields = Object.entries(update).flatMap(([name, value]) => {
    const isChanged = !isSame(value, before[name]);
    if (!isChanged && !(name in told)) return [];
    if (Array.isArray(value)) return [[name, entriesAsTold(value, before[name], told[name])]];
    const group = told[name] ?? {};
    if (isObject(value) && isObject(group)) return [[name, groupAsTold(value, onlyObject(before[name]), group)]];
    return [[name, isChanged ? value : told[name]]];
  });
  return Object.fromEntries(fields);
}

/** A group takes the place of the one before, and so goes back with what this app doesn't know of it. */
function groupAsTold(group: JsonObject, before: JsonObject = {}, told: JsonObject): JsonObject {
  const unknown = Object.keys(told).filter((name) => !(name in before));
  const fields = [...Object.keys(group), ...unknown].map((name) => {
    const isChanged = !isSame(group[name], before[name]);
    return [name, isChanged ? group[name] : (told[name] ?? group[name])];
  });
  return Object.fromEntries(fields);
}

/** Entries that are still the same keep what a newer server has added to them. */
function entriesAsTold(entries: readonly unknown[], before: unknown, told: unknown): readonly unknown[] {
  // Where one could not be read, nobody knows which is which.
  if (!Array.isArray(before) || !Array.isArray(told) || before.length !== told.length) return entries;
  return entries.map((entry) => {
    const known = onlyObject(told[before.findIndex((other) => isSame(other, entry))]);
    return known ? { ...known, ...onlyObject(entry) } : entry;
  });
}
