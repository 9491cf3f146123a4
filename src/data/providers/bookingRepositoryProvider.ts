/*
 * Provides the booking repository, tying its domain interface to the API class in one place.
 */
import { provider } from '~/core/container';
import { ApiBookingRepository } from '~/data/api/ApiBookingRepository';
import type { BookingRepository } from '~/domain/repositories/BookingRepository';

export const bookingRepositoryProvider = provider((): BookingRepository => new ApiBookingRepository(), {
  name: 'bookingRepository',
});
