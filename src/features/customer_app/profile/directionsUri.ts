/*
 * Builds a map address for a workshop: directions if its coordinates are known, otherwise a search
 * for its written address.
 */
import { DirectoryBusiness } from '~/domain/entities/DirectoryBusiness';
import type { DirectoryBusinessDetail } from '~/domain/entities/DirectoryBusinessDetail';
import { degrees, MAP_HOST } from '~/ui/openInMaps';
import { siteLine } from '../directory/directoryTexts';

/** The way to a workshop on a map; none when nobody knows where it is. */
export function directionsUri({ business, address }: DirectoryBusinessDetail): string | undefined {
  const { lat, lng } = business;
  // Compared with undefined because 0 is a valid coordinate. One without the other is no use and
  // falls through to the search.
  if (lat !== undefined && lng !== undefined) {
    return `${MAP_HOST}/maps/dir/?api=1&destination=${degrees(lat)},${degrees(lng)}`;
  }
  const place = address ?? siteLine(business);
  if (!place) return undefined;
  const query = `${place} ${DirectoryBusiness.place(business)}`;
  return `${MAP_HOST}/maps/search/?${new URLSearchParams({ api: '1', query })}`;
}
