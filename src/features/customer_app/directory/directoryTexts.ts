import { joined } from '~/core/utils/joined';
import { DirectoryBusiness, type DirectoryQuery } from '~/domain/entities/DirectoryBusiness';
import { businessCategoryLabel } from '~/domain/enums/businessCategories';

/** "Kaportacı · Boyacı +3" */
export function categoriesLine(keys: readonly string[], max = 2): string {
  const shown = keys.slice(0, max).map(businessCategoryLabel).join(' · ');
  return keys.length > max ? `${shown} +${keys.length - max}` : shown;
}

/** Where in its industrial site a workshop lies: "Yeni Sanayi Sitesi, C Blok, No 12". */
export function siteLine({ industrialSite, addressBlock, addressUnit }: DirectoryBusiness): string | undefined {
  return joined([industrialSite?.name, industrialSite?.blockLabel ?? addressBlock, addressUnit], ', ') || undefined;
}

export const placeLine = (business: DirectoryBusiness, distance?: string): string =>
  joined([siteLine(business) ?? DirectoryBusiness.place(business), distance]);

/** All that a workshop of which little is known has to say, in one line. */
export const basicLine = (business: DirectoryBusiness, distance?: string): string =>
  joined([categoriesLine(business.categories), placeLine(business, distance)]);

export function listTitle({ il, ilce, kategori }: DirectoryQuery, nearMe: boolean): string {
  const trade = kategori && businessCategoryLabel(kategori);
  const place = ilce ?? il;
  if (trade && place) return `${place} · ${trade}`;
  if (nearMe) return 'Yakınındaki dükkânlar';
  return trade ?? place ?? 'Dükkânlar';
}
