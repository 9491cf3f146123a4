import { PlateFormatter } from '~/core/plate/PlateFormatter';

/** Whether the typed text is that plate, however it is written. */
export function vehicleDeleteConfirmMatches(typed: string, plate: string): boolean {
  const normalized = PlateFormatter.normalize(typed);
  return normalized !== '' && normalized === PlateFormatter.normalize(plate);
}
