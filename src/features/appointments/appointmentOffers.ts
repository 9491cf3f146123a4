/*
 * Decides from a request, a member's permissions and the time what the request card may offer. A
 * request with a slotState is a booking and is judged by its slot; any other goes by its status.
 */
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { UserAccess } from '~/domain/entities/UserAccess';
import { bookingActionsFor, isBookingOpen } from '~/features/bookings/bookingLabels';

/** What a member can do about a request, and see of it. */
export function appointmentOffers(item: AppointmentRequestItem, access: UserAccess | undefined, now: Temporal.Instant) {
  const { slotState, status, amountsVisible, customerNotifyChannel, serviceOrderId } = item;
  const mayRespond = RolePermissions.canRespondAppointments(access);
  const seesAmounts = amountsVisible && RolePermissions.canViewAmounts(access);
  const isBooking = slotState !== undefined;
  // A booking that the customer cancelled doesn't count as withdrawn; its slotState tells of it.
  const isWithdrawn = !isBooking && item.cancelledBy === 'customer';
  const bookingActions = isBooking ? bookingActionsFor(item, now) : [];
  // A confirmed booking whose hour has passed is no longer open: it can't be answered, but may
  // still be won or become an order.
  const isOpen = isBooking ? isBookingOpen(item, now) : status === 'new' || status === 'contacted';
  return {
    seesAmounts,
    isBooking,
    isWithdrawn,
    bookingActions: mayRespond ? bookingActions : [],
    canAnswer: mayRespond && seesAmounts && !isWithdrawn && customerNotifyChannel !== undefined && isOpen,
    canStartOrder:
      RolePermissions.canManageVehicles(access) &&
      !isWithdrawn &&
      !serviceOrderId &&
      status !== 'closed' &&
      (!isBooking || slotState === 'confirmed'),
    canWinBooking: mayRespond && slotState === 'confirmed' && status !== 'won',
    canMove: mayRespond && !isBooking && !isWithdrawn,
  };
}
export type AppointmentOffers = ReturnType<typeof appointmentOffers>;
