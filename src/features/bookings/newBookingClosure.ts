import type { Container } from '~/core/container';
import { CreateOnce } from '~/core/data/CreateOnce';
import { bookingRepositoryProvider } from '~/data/providers/bookingRepositoryProvider';
import type { BookingClosure } from '~/domain/entities/BookingClosure';
import type { NewBookingClosure } from '~/domain/repositories/BookingRepository';

interface Made {
  /** None when the server did not show it. */
  readonly closure: BookingClosure | undefined;
}

/** For the form of closed days. None can be changed: what is corrected after a lost reply opens those days again. */
export function newBookingClosure(container: Container): CreateOnce<NewBookingClosure, Made> {
  const bookings = container.read(bookingRepositoryProvider);
  return new CreateOnce({
    create: async (closure, idempotencyKey) => ({ closure: await bookings.addClosure(closure, { idempotencyKey }) }),
    update: async ({ closure }) => {
      if (closure) await bookings.removeClosure(closure.id);
      return undefined;
    },
  });
}
