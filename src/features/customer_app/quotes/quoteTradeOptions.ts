import { type BusinessCategory, businessCategories } from '~/domain/enums/businessCategories';

/** What a workshop can be asked for; everything where its own trades are unknown. */
export function quoteTradeOptions(categories: readonly string[] = []): readonly BusinessCategory[] {
  const own = businessCategories.filter(({ key }) => categories.includes(key));
  return own.length > 0 ? own : businessCategories;
}
