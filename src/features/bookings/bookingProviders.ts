/*
 * Opens the booking repository's closures and agenda as server data for the screens.
 */
import { family } from '~/core/container';
import { bookingRepositoryProvider } from '~/data/providers/bookingRepositoryProvider';
import type { AgendaSpan } from '~/domain/entities/BookingAgenda';
import { openData } from '~/features/providers/serverData';

export const bookingClosuresProvider = openData('bookingClosures', bookingRepositoryProvider, (bookings) =>
  bookings.closures(),
);

/**
 * The family makes a provider for a span, so different spans hold their own agenda.
 */
export const bookingAgendaProvider = family((span: AgendaSpan) =>
  openData('bookingAgenda', bookingRepositoryProvider, (bookings) => bookings.agenda(span)),
);
