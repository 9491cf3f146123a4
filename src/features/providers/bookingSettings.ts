/*
 * Loads the booking settings with or without a workshop, and again whenever the data version
 * changes.
 */
import { bookingRepositoryProvider } from '~/data/providers/bookingRepositoryProvider';
import { openData } from './serverData';

export const bookingSettingsProvider = openData('bookingSettings', bookingRepositoryProvider, (bookings) =>
  bookings.getSettings(),
);
