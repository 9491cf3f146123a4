/*
 * Draws the state of a booking as a pill whose label and colour depend on the item and on the
 * moment passed in.
 */
import eventAvailable from 'icon:event_available';
import { SignalColor } from '~/core/theme/SignalColor';
import type { AppointmentRequestItem } from '~/domain/entities/AppointmentRequestItem';
import { RvPill } from '~/shared/widgets/RvPill';
import { bookingChipLabel, isUpcoming } from '../bookingLabels';

interface BookingStateChipProps {
  item: AppointmentRequestItem;
  now: Temporal.Instant;
}

/** How far a booking is. */
export function BookingStateChip({ item, now }: BookingStateChipProps) {
  // Counts only when the slot is not `requested`, which is orange whatever its time. Otherwise
  // green means still upcoming at `now`, and slate the rest.
  const settled = isUpcoming(item, now) ? SignalColor.green : SignalColor.slate;
  return (
    <RvPill
      label={bookingChipLabel(item, now)}
      color={item.slotState === 'requested' ? SignalColor.orange : settled}
      icon={eventAvailable}
      dataKey={`booking-${item.id}-state`}
    />
  );
}
