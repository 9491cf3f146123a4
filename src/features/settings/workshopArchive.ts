/*
 * Gives the workshop's archived photos and sent messages as shared data, and works out figures
 * from a list of photos: the estimated space and the count for each category. The space is a guess
 * from the number of photos, not a measured size.
 */
import { workshopArchiveRepositoryProvider } from '~/data/providers/workshopArchiveRepositoryProvider';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import type { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { workshopData } from '~/features/providers/serverData';

/** All of the workshop's photos, whatever they belong to. */
export const archivedPhotosProvider = workshopData(
  'archivedPhotos',
  workshopArchiveRepositoryProvider,
  (archive) => archive.getPhotos(),
  [],
);

export const sentMessagesProvider = workshopData(
  'sentMessages',
  workshopArchiveRepositoryProvider,
  (archive) => archive.getSentMessages(),
  [],
);

const MEGABYTES_PER_PHOTO = 1.6;

/** "16 MB", "1.1 GB" */
export function estimatedSpace(photos: number): string {
  const megabytes = photos * MEGABYTES_PER_PHOTO;
  // 10 photos give "16 MB" and 639 give "1022 MB"; 640 reach 1024 and turn into "1.0 GB".
  return megabytes < 1024 ? `${megabytes.toFixed()} MB` : `${(megabytes / 1024).toFixed(1)} GB`;
}

/** How many there are of each kind, the most first. */
export const photosByCategory = (photos: readonly VehiclePhoto[]): [category: PhotoCategory, count: number][] =>
  [...Map.groupBy(photos, ({ category }) => category)]
    .map(([category, ofCategory]): [PhotoCategory, number] => [category, ofCategory.length])
    .sort(([, a], [, b]) => b - a);
