import {
  DirectoryBusiness,
  type DirectoryListResult,
  type LatLng,
  sortByDistance,
} from '~/domain/entities/DirectoryBusiness';

export interface DirectoryRow {
  readonly business: DirectoryBusiness;
  /** Above the first workshop of a group. */
  readonly heading?: { readonly title: string; readonly subtitle?: string };
}

/** The workshops as a group of their own. */
export const groupOf = (businesses: readonly DirectoryBusiness[], heading?: DirectoryRow['heading']): DirectoryRow[] =>
  businesses.map((business, i) => (i === 0 ? { business, heading } : { business }));

const REST = { title: 'Rehberdeki diğer dükkânlar', subtitle: 'Temel bilgileriyle kayıtlı dükkânlar' };

interface SectionOptions {
  /** Where the vehicle owner is. */
  readonly at?: LatLng;
  /** One list, the nearest first, whatever is known of each. */
  readonly byDistance?: boolean;
}

/** A listing as it is read from top to bottom. */
export function directorySections(
  { full, basic }: DirectoryListResult,
  { at, byDistance = false }: SectionOptions = {},
): DirectoryRow[] {
  if (byDistance && at) return groupOf(sortByDistance([...full, ...basic], at));
  return [...groupOf(sortByDistance(full, at)), ...groupOf(sortByDistance(basic, at), REST)];
}

/** None where one of the two places is not known. */
export const distanceFrom = (at: LatLng | undefined, business: DirectoryBusiness): string | undefined =>
  at && business.lat !== undefined && business.lng !== undefined
    ? DirectoryBusiness.distanceLabel(business, at)
    : undefined;
