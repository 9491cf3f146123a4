import { Rect } from '~/core/utils/Rect';

/** Something that looks like a face. */
export interface Find {
  readonly box: Rect;
  /** As log-odds: above 0, it is rather a face than not. */
  readonly certainty: number;
}

/** From here on two boxes stand for one face: how much they have in common, in parts of what they cover together. */
const SAME = 0.35;

export const Find = {
  isSame({ box: a }: Find, { box: b }: Find): boolean {
    const common = Rect.commonArea(a, b);
    return common > SAME * (Rect.area(a) + Rect.area(b) - common);
  },

  /** One find for each face, the most certain first. */
  distinct<T extends Find>(finds: readonly T[]): T[] {
    const kept: T[] = [];
    for (const find of finds.toSorted((a, b) => b.certainty - a.certainty)) {
      if (!kept.some((other) => Find.isSame(other, find))) kept.push(find);
    }
    return kept;
  },
};
