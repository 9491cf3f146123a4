/*
 * Reads an industrial site, with its place, its trades and the workshops on it, from JSON. Only
 * the slug and the name are required. The same reader serves lists of sites and a single site.
 */
import { isObject, listOf, onlyInteger, onlyObject, trimmed } from '~/core/utils/json';
import { DirectoryBusiness, placeOf } from './DirectoryBusiness';

export interface DirectoryIndustrialSite {
  readonly slug: string;
  readonly name: string;
  readonly city?: string;
  readonly district?: string;
  readonly address?: string;
  readonly description?: string;
  /**
   * Taken from the server and not counted from businesses, which may be empty while this is 40. It
   * is 0 when no usable count came.
   */
  readonly memberCount: number;
  /**
   * The keys of the trades. An entry may come as a plain text or as an object, of which only key
   * is read.
   */
  readonly categories: readonly string[];
  /** None in a list of sites. */
  readonly businesses: readonly DirectoryBusiness[];
}

export const DirectoryIndustrialSite = {
  fromJson(value: unknown): DirectoryIndustrialSite | undefined {
    const json = onlyObject(value);
    const [slug, name] = [trimmed(json?.slug), trimmed(json?.name)];
    if (!json || !slug || !name) return undefined;
    return {
      slug,
      name,
      city: trimmed(json.city),
      district: trimmed(json.district),
      address: trimmed(json.address),
      description: trimmed(json.description),
      memberCount: onlyInteger(json.member_count) ?? 0,
      categories: listOf(json.categories, (category) => trimmed(isObject(category) ? category.key : category)),
      businesses: listOf(json.businesses, DirectoryBusiness.fromJson),
    };
  },

  place: placeOf,
};
