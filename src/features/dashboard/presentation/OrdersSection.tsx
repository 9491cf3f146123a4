import { useListen, useWatch } from '~/core/container';
import { AppClock } from '~/core/utils/AppClock';
import type { Business } from '~/domain/entities/Business';
import type { UserAccess } from '~/domain/entities/UserAccess';
import { mobileSummaryProvider } from '~/features/glance/mobileSummaryProvider';
import { homeWidgetPublisherProvider } from '~/features/home_widget/homeWidgetPublisherProvider';
import { ordersProvider } from '~/features/providers/orders';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { SkeletonCard } from '~/shared/widgets/SkeletonCard';
import { Day } from './Day';
import classes from './OrdersSection.module.css';

/** The day's orders and all that goes with them. It waits for the server's figures, but does without them. */
export function OrdersSection({ access, business }: { access: UserAccess; business: Business }) {
  const orders = useWatch(ordersProvider());
  const summary = useWatch(mobileSummaryProvider());
  useHomeTile();

  const loading = orders.loading || (summary.loading && !summary.hasValue);
  if (!loading && !orders.hasValue) return <ErrorRetry compact error={orders.error} />;
  // The cards below begin to load at once. On a reload they keep their state and the page its height.
  const first = !orders.hasValue || !(summary.hasValue || summary.error);
  return (
    <div className={classes.section}>
      {loading && (
        <div className={first ? undefined : classes.over} role="status" aria-label="Yükleniyor">
          <SkeletonCard height={120} />
          <SkeletonCard height={96} />
          <SkeletonCard height={96} />
        </div>
      )}
      {!loading && orders.error !== undefined && <ErrorRetry compact error={orders.error} />}
      <div className={loading ? classes.former : undefined} hidden={loading && first}>
        <Day access={access} business={business} orders={orders.value ?? []} summary={summary.value?.dashboard} />
      </div>
    </div>
  );
}

/** The tile on the phone's home screen shows the same figures. */
function useHomeTile(): void {
  const publisher = useWatch(homeWidgetPublisherProvider);
  useListen(mobileSummaryProvider(), ({ value }, previous) => {
    if (value && value !== previous?.value) void publisher.publish(value.dashboard, AppClock.now());
  });
}
