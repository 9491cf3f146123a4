import { type ReactNode, useDeferredValue } from 'react';
import { type Sleep, StateController, useListen, useWatch } from '~/core/container';
import { AppClock } from '~/core/utils/AppClock';
import type { Business } from '~/domain/entities/Business';
import type { UserAccess } from '~/domain/entities/UserAccess';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { BookingAccess } from '~/features/bookings/BookingAccess';
import { homeWidgetPublisherProvider } from '~/features/home_widget/homeWidgetPublisherProvider';
import { appointmentRequestsProvider } from '~/features/providers/marketplace';
import { mobileSummaryProvider } from '~/features/providers/mobileSummary';
import { ordersProvider } from '~/features/providers/orders';
import { useTour } from '~/features/tours/useTour';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { useHaveCome } from '~/shared/widgets/Together';
import { Parts } from '~/ui/Parts';
import { SkeletonCard } from '~/ui/SkeletonCard';
import { dashboardDigestProvider } from '../dashboardDigestProvider';
import { Day } from './Day';
import classes from './OrdersSection.module.css';
import { Below, TopFirst } from './TopFirst';

interface OrdersSectionProps {
  access: UserAccess;
  business: Business;
  /** Stands below it, once it is there. */
  children: ReactNode;
}

/** The day's orders and all that goes with them. It waits for the server's figures, but does without them. */
export function OrdersSection({ access, business, children }: OrdersSectionProps) {
  // Drawn in pieces, as they change the whole page.
  const orders = useDeferredValue(useWatch(ordersProvider()));
  const summary = useDeferredValue(useWatch(mobileSummaryProvider()));
  const seesBookings = useWatch(currentUserProvider, (user) => BookingAccess.canSeeCalendar(user, business));
  const besides = [dashboardDigestProvider, ...(seesBookings ? [appointmentRequestsProvider] : [])];
  const haveCome = useHaveCome(besides, !orders.loading);
  useHomeTile();

  const loading = orders.loading || (summary.loading && !summary.hasValue) || !haveCome;
  // The cards below begin to load at once. On a reload they keep their state and the page its height.
  const first = !orders.hasValue || !(summary.hasValue || summary.error) || !haveCome;
  const isSeen = !(loading && first);
  useTour('home', orders.hasValue && isSeen);
  if (!loading && !orders.hasValue) {
    return (
      <>
        <ErrorRetry compact error={orders.error} />
        <Parts>{children}</Parts>
      </>
    );
  }
  return (
    <TopFirst steps={3} isSeen={isSeen}>
      <div className={classes.section}>
        {loading && (
          <div className={first ? undefined : classes.over} role="status" aria-label="Yükleniyor">
            <SkeletonCard height={120} />
            <SkeletonCard height={96} />
            <SkeletonCard height={96} />
          </div>
        )}
        {!loading && orders.error !== undefined && <ErrorRetry compact error={orders.error} />}
        <div className={loading ? classes.former : undefined} hidden={!isSeen}>
          <Day
            access={access}
            business={business}
            orders={orders.value ?? []}
            summary={summary.value?.dashboard}
            isSeen={isSeen}
          />
        </div>
      </div>
      <Below step={3}>{children}</Below>
    </TopFirst>
  );
}

/** Nobody sees the home screen while the app is open. */
const OUT_OF_SIGHT = new StateController<Sleep>('dozing');

/** The tile on the phone's home screen shows the same figures. */
function useHomeTile(): void {
  const publisher = useWatch(homeWidgetPublisherProvider);
  useListen(
    mobileSummaryProvider(),
    ({ value }, previous) => {
      if (value && value !== previous?.value) void publisher.publish(value.dashboard, AppClock.now());
    },
    { immediately: true, sleep: OUT_OF_SIGHT },
  );
}
