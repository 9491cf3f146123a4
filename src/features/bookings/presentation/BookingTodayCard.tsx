/*
 * Sums up the appointment requests in a dashboard card that opens their list when tapped. The
 * outer component settles who may see it, and the inner one watches the requests and decides
 * whether there is anything to show.
 */
import chevronRight from 'icon:chevron_right';
import eventAvailable from 'icon:event_available';
import { useWatch } from '~/core/container';
import { useToday } from '~/core/data/useNow';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { appointmentRequestsProvider } from '~/features/providers/marketplace';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { Text } from '~/ui/Text';
import { BookingAccess } from '../BookingAccess';
import { BookingTodaySummary } from '../BookingTodaySummary';

/** Today's bookings on the dashboard; takes no room when there is nothing to tell. */
export function BookingTodayCard() {
  const user = useWatch(currentUserProvider);
  const business = useWatch(currentBusinessProvider);
  // The requests are watched inside `TodaysBookings`, so without access it is not mounted and this
  // card doesn't subscribe to them.
  return BookingAccess.canSeeCalendar(user, business) && <TodaysBookings />;
}

function TodaysBookings() {
  const router = useRouter();
  // Without a value yet, the summary is made from an empty list.
  const { value: requests = [] } = useWatch(appointmentRequestsProvider);
  const summary = BookingTodaySummary.of(requests, useToday());
  // Pending requests alone keep the card: none today and 2 pending still shows it.
  if (summary.today === 0 && summary.pending === 0) return null;
  return (
    <Card dataKey="dashboard-booking-today">
      <ListTile
        dense
        icon={<Icon path={eventAvailable} color={rvTokens.textPrimary} />}
        title={<Text weight={800}>{BookingTodaySummary.text(summary)}</Text>}
        trailing={<Icon path={chevronRight} />}
        onTap={() => void router.push('/appointment-requests')}
      />
    </Card>
  );
}
