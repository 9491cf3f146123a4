/**
 * Splits the items into registered and other ones and joins them again, each group in its incoming
 * order.
 */
export const PlateCandidates = {
  /** Plates that are registered come first. */
  order<Item>(items: readonly Item[], plateOf: (item: Item) => string, registered: ReadonlySet<string>): Item[] {
    const isRegistered = (item: Item) => registered.has(plateOf(item));
    return [...items.filter(isRegistered), ...items.filter((item) => !isRegistered(item))];
  },
};
