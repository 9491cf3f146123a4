export const AppInsets = {
  /**
   * The padding of a page that scrolls; `fab` leaves room for a floating button. To a box of the class `rv-snack-room`,
   * a snack bar adds its own.
   */
  page: ({ fab = false }: { fab?: boolean } = {}): string =>
    `12px 16px calc(${fab ? 88 : 32}px + var(--rv-safe-bottom, 0px) + var(--rv-snack-room, 0px))`,
};
