import { StateController } from '~/core/container';
import type { AppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { bookingRepositoryProvider } from '~/data/providers/bookingRepositoryProvider';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import type { BookingActionKind } from '~/domain/enums/BookingActionKind';
import type { BookingActionInput } from '~/domain/repositories/BookingRepository';
import type { Saver } from '~/ui/saving/Saver';
import { showAppSheet } from '~/ui/showAppSheet';
import { showSaveSuccess } from '~/ui/showAppSnack';
import { checkSeenBooking } from './checkSeenBooking';
import { BookingActionSheet } from './presentation/BookingActionSheet';

const DONE: Readonly<Record<BookingActionKind, string>> = {
  confirm: 'Randevu onaylandı.',
  decline: 'Randevu onaylanmadı olarak kapatıldı.',
  cancel: 'Randevu iptal edildi.',
};

/**
 * Answers a booking, after asking why where the customer is turned away. `save` belongs to the booking, so that a
 * second tap does nothing.
 */
export function runBookingAction(
  context: AppContext,
  save: Saver['save'],
  item: AppointmentRequestItem,
  kind: BookingActionKind,
): void {
  const seen = new StateController(item);
  const send = async (input?: BookingActionInput) => {
    const now = await checkSeenBooking(context.container, seen);
    // Until the list has loaded anew, somebody may tap once more.
    if (kind === 'confirm' && now?.slotState === 'confirmed') return showSaveSuccess(context, DONE.confirm);
    const { message = DONE[kind] } = await context.container.read(bookingRepositoryProvider).act(item.id, kind, input);
    // Said also to who has left the page meanwhile.
    showSaveSuccess(context, message);
  };
  const answer = (input?: BookingActionInput) => save(() => send(input), { failed: errorText });
  if (kind === 'confirm') void answer();
  else void showAppSheet(context, <BookingActionSheet kind={kind} seen={seen} />, answer);
}
