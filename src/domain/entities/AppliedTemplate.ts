/*
 * Reads the outcome of a template from an order's JSON and turns it into Turkish sentences about
 * what was added and what was left out.
 */
import { integer, onlyObject, records, text } from '~/core/utils/json';

/** What became of a template in the order that was opened with it. */
export interface AppliedTemplate {
  readonly name: string;
  readonly itemsCreated: number;
  readonly skipped: readonly { readonly name: string; readonly reason: string }[];
}

export const AppliedTemplate = {
  fromJson(value: unknown): AppliedTemplate | undefined {
    const json = onlyObject(value);
    // Without a whole-number id there is no applied template at all, so callers get undefined and
    // not an empty record.
    if (!json || integer(json.id) === undefined) return undefined;
    return {
      name: text(json.name),
      itemsCreated: integer(json.items_created) ?? 0,
      skipped: records(json.skipped, (item) => ({ name: text(item.name), reason: text(item.reason) })),
    };
  },

  /** To tell whoever opened the order. */
  lines({ name, itemsCreated, skipped }: AppliedTemplate): string[] {
    // With 3 items created and 1 skipped, the line of the 3 comes first and the skipped one
    // follows. With nothing created, only the skipped ones are told, and with neither, one line
    // says that the template was applied.
    const lines = skipped.map((item) => `${item.name || 'Bir kalem'} eklenemedi: ${item.reason}.`);
    if (itemsCreated > 0) return [`${name} şablonundan ${itemsCreated} kalem eklendi.`, ...lines];
    return lines.length > 0 ? lines : [`${name} şablonu uygulandı.`];
  },
};
