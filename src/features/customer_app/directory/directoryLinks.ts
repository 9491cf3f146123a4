import { path } from '~/core/utils/path';
import type { DirectoryQuery } from '~/domain/entities/DirectoryBusiness';

type Query = Readonly<Record<string, string>>;

const filled = (text = '') => text.trim() || undefined;

export const profilePath = (slug: string): string => path`/m/isletme/${slug}`;

export const sitePath = (slug: string): string => path`/m/sanayi-sitesi/${slug}`;

/** "il=Ankara" for the end of an address; nothing where all provinces are meant. */
export const provinceParam = (city: string | undefined): string => (city ? `il=${encodeURIComponent(city)}` : '');

/** The province that an address names. */
export const stripCity = ({ il }: Query): string | undefined => filled(il);

/** "/m/liste" with as much of the query as is chosen. */
export function listPath({ kategori, il, ilce }: DirectoryQuery): string {
  const chosen = Object.entries({ kategori, il, ilce }).flatMap(([name, value]) => (value ? [[name, value]] : []));
  return chosen.length > 0 ? `/m/liste?${new URLSearchParams(chosen)}` : '/m/liste';
}

/** What the address of the list says: which workshops, whether only open ones, and whether the nearest come first. */
export const queryFrom = ({ il, ilce, kategori }: Query): DirectoryQuery => ({
  il: filled(il),
  ilce: filled(ilce),
  kategori: filled(kategori),
});
export const openFrom = ({ acik }: Query): boolean => filled(acik) === '1';
export const nearFrom = ({ yakin }: Query): boolean => filled(yakin) === '1';
