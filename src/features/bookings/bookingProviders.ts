import { bookingRepositoryProvider } from '~/data/providers/bookingRepositoryProvider';
import { openData } from '~/features/providers/serverData';

export const bookingSettingsProvider = openData('bookingSettings', bookingRepositoryProvider, (bookings) =>
  bookings.getSettings(),
);

export const bookingClosuresProvider = openData('bookingClosures', bookingRepositoryProvider, (bookings) =>
  bookings.closures(),
);
