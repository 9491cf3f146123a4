/*
 * Puts the dashboard together: the app bar, then the plate search, then the orders with the cards
 * that follow them. It waits for the signed-in user and the business and hands both down, so the
 * parts below need not deal with their absence. Pulling down reloads the orders. The plate search
 * stands beside `OrdersSection` and not inside it, so it can be used while orders load or fail.
 */
import { useEffect } from 'react';
import { useWatch } from '~/core/container';
import { reloadData } from '~/core/data/dataVersion';
import { useAppContext, useAppHost } from '~/core/router';
import { AppInsets } from '~/core/theme/AppInsets';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { ordersProvider } from '~/features/providers/orders';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { CentredProgress } from '~/ui/CentredProgress';
import { Parts } from '~/ui/Parts';
import { Scaffold } from '~/ui/Scaffold';
import { routeNotices } from '../routeNotices';
import { DashboardAppBar } from './DashboardAppBar';
import classes from './DashboardScreen.module.css';
import { DeadlinesCard } from './DeadlinesCard';
import { OrdersSection } from './OrdersSection';
import { OwnerPointsCard } from './OwnerPointsCard';
import { PlateSearchCard } from './PlateSearchCard';

const NOTICE_MS = 7_000;

/** The workshop's day. `uyari` says why a guard sent the member here. */
export function DashboardScreen({ uyari }: { uyari?: string }) {
  const context = useAppContext();
  const user = useWatch(currentUserProvider);
  const business = useWatch(currentBusinessProvider);
  useRouteNotice(uyari);
  // Both must be there before anything else is drawn, since the access rights and the business
  // name are read from them directly.
  if (!user || !business) {
    return (
      <Scaffold>
        <CentredProgress />
      </Scaffold>
    );
  }

  return (
    <Scaffold appBar={<DashboardAppBar user={user} business={business} />}>
      <PlateRefreshIndicator onRefresh={() => reloadData(context, ordersProvider())}>
        <div className={classes.page} style={{ padding: AppInsets.page({ fab: true }) }}>
          <Parts>
            <PlateSearchCard />
            <OrdersSection access={user.access} business={business}>
              <DeadlinesCard />
              {user.access.isOwner && <OwnerPointsCard />}
            </OrdersSection>
          </Parts>
        </div>
      </PlateRefreshIndicator>
    </Scaffold>
  );
}

function useRouteNotice(code: string | undefined): void {
  const { messenger } = useAppHost();
  useEffect(() => {
    // A missing code and one that `routeNotices` does not know both end without text, so a
    // mistyped address shows no empty notice.
    const text = code && routeNotices.get(code);
    if (text) messenger.show({ content: text, durationMs: NOTICE_MS, dataKey: 'dashboard-route-notice' });
  }, [code, messenger]);
}
