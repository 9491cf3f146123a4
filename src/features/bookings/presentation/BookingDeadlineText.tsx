import { rvTokens } from '~/core/theme/RaveloTokens';
import type { Moment } from '~/core/utils/moment';
import { Text } from '~/ui/Text';
import { bookingResponseIsUrgent, bookingResponseLeftLabel } from '../bookingLabels';

interface BookingDeadlineTextProps {
  requestId: string;
  deadline: Moment;
  now: Temporal.Instant;
}

/** How long the customer will still wait for an answer. */
export function BookingDeadlineText({ requestId, deadline, now }: BookingDeadlineTextProps) {
  const urgent = bookingResponseIsUrgent(deadline, now);
  return (
    <Text
      size={13}
      weight={urgent ? 800 : 500}
      color={urgent ? rvTokens.dangerText : rvTokens.textSecondary}
      dataKey={`booking-${requestId}-deadline`}
    >
      {bookingResponseLeftLabel(deadline, now)}
    </Text>
  );
}
