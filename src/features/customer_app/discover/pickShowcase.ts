import type { DirectoryBusiness } from '~/domain/entities/DirectoryBusiness';

export const SHOWCASE_SLOTS = 12;

interface ShowcaseSlot {
  readonly business: DirectoryBusiness;
  /** Has paid for it. */
  readonly sponsored: boolean;
}

/** Who stands in the showcase: those who have paid, then as many of the newest as there is room for. */
export function pickShowcase(
  featured: readonly DirectoryBusiness[],
  newest: readonly DirectoryBusiness[],
): ShowcaseSlot[] {
  const paid = new Set(featured.map(({ slug }) => slug));
  const slots = [
    ...featured.map((business) => ({ business, sponsored: true })),
    ...newest.filter(({ slug }) => !paid.has(slug)).map((business) => ({ business, sponsored: false })),
  ];
  return slots.slice(0, SHOWCASE_SLOTS);
}
