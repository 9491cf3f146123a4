import type { KnownVersions } from '~/core/data/KnownVersions';
import { withChanges } from '~/core/data/withChanges';
import type { BookingSettings } from '~/domain/entities/BookingSettings';

/** As `withChanges`, where each day of the week counts for itself. */
export const withBookingChanges = (
  current: BookingSettings,
  known: KnownVersions<BookingSettings>,
  edited: BookingSettings,
): BookingSettings => ({
  ...withChanges(current, known, edited),
  weeklyHours: Object.values(
    withChanges(
      current.weeklyHours,
      known.map(({ weeklyHours }) => weeklyHours),
      edited.weeklyHours,
    ),
  ),
});
