import { FormatUtils } from '~/core/utils/FormatUtils';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';

/** Photos under a common title. */
export interface PhotoGroup {
  readonly title?: string;
  readonly photos: readonly VehiclePhoto[];
}

/** A line of a gallery: a title, or as many photos as stand side by side. */
export interface PhotoRow {
  readonly title?: string;
  readonly photos: readonly VehiclePhoto[];
}

/** By the day on which they were taken; days and photos stay in the order in which they came. */
export function photosByDay(photos: readonly VehiclePhoto[]): PhotoGroup[] {
  const days = Map.groupBy(photos, ({ takenAt }) => FormatUtils.date(takenAt));
  return [...days].map(([title, photos]) => ({ title, photos }));
}

export function photoRows(groups: readonly PhotoGroup[], columns: number): PhotoRow[] {
  return groups.flatMap(({ title, photos }) => {
    const rows = Array.from({ length: Math.ceil(photos.length / columns) }, (_, i) => ({
      photos: photos.slice(i * columns, (i + 1) * columns),
    }));
    return title ? [{ title, photos: [] }, ...rows] : rows;
  });
}
