/*
 * Sorts the photos from newest to oldest and takes the first of each wanted category, so the two
 * sides are picked independently. Without a photo for either side there is no pair.
 */
import { newestFirst } from '~/core/utils/newestFirst';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import type { PhotoCategory } from '~/domain/enums/PhotoCategory';

interface BeforeAfter {
  readonly before: VehiclePhoto;
  readonly after: VehiclePhoto;
}

/** The last repair that was photographed before and after. */
export function suggestBeforeAfter(photos: readonly VehiclePhoto[]): BeforeAfter | undefined {
  const sorted = newestFirst(photos, ({ takenAt }) => takenAt);
  const newest = (wanted: PhotoCategory) => sorted.find(({ category }) => category === wanted);
  const before = newest('beforeRepair');
  // A delivery photo counts only when no afterRepair photo exists at all, even if it is the newer
  // one.
  const after = newest('afterRepair') ?? newest('delivery');
  return before && after && { before, after };
}
