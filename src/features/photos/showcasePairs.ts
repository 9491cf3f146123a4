import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';

interface ShowcasePair {
  readonly key: string;
  readonly before: VehiclePhoto;
  readonly after: VehiclePhoto;
}

/** The pairs that have both of their photos. */
export function showcasePairs(photos: readonly VehiclePhoto[]): ShowcasePair[] {
  return [...Map.groupBy(photos, ({ pairKey }) => pairKey)].flatMap(([key, pair]) => {
    const before = pair.findLast(({ category }) => category === 'beforeRepair');
    const after = pair.findLast(({ category }) => category === 'afterRepair');
    return key && before && after ? [{ key, before, after }] : [];
  });
}

/** The photos, by id, that are to become a pair. */
export interface PairChoice {
  readonly before?: string;
  readonly after?: string;
}

/** The first one chosen is "before", any other "after"; a second tap takes it back. */
export function choose(choice: PairChoice, id: string): PairChoice {
  if (choice.before === id) return { ...choice, before: undefined };
  if (choice.after === id) return { ...choice, after: undefined };
  return choice.before === undefined ? { ...choice, before: id } : { ...choice, after: id };
}

/** Without what is no longer offered: a colleague may have deleted or paired it. */
export function stillOffered({ before, after }: PairChoice, photos: readonly VehiclePhoto[]): PairChoice {
  const offered = (wanted?: string) => photos.find(({ id }) => id === wanted)?.id;
  return { before: offered(before), after: offered(after) };
}
