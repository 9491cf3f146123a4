import type { Container } from '~/core/container';
import { createOrReplace } from '~/core/data/createOrReplace';
import { bookingRepositoryProvider } from '~/data/providers/bookingRepositoryProvider';
import { ClosureItem } from '~/domain/entities/ClosureItem';
import type { NewBookingClosure } from '~/domain/repositories/BookingRepository';

/** For the form of closed days. None can be changed: what is corrected after a lost reply opens those days again. */
export function newBookingClosure(container: Container) {
  const bookings = container.read(bookingRepositoryProvider);
  return createOrReplace({
    create: async (closure: NewBookingClosure, idempotencyKey) => ({
      closure: await bookings.addClosure(closure, { idempotencyKey }),
    }),
    takeBack: async ({ closure }) => closure && bookings.removeClosure(closure.id),
    isOther: ClosureItem.areApart,
  });
}
