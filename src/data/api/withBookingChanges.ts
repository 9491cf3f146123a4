import type { BookingSettings } from '~/domain/entities/BookingSettings';
import { withChanges } from './withChanges';

/** As `withChanges`, where each day of the week counts for itself. */
export const withBookingChanges = (
  current: BookingSettings,
  loaded: BookingSettings,
  edited: BookingSettings,
): BookingSettings => ({
  ...withChanges(current, loaded, edited),
  weeklyHours: Object.values(withChanges(current.weeklyHours, loaded.weeklyHours, edited.weeklyHours)),
});
