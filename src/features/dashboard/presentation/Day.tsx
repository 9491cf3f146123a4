/*
 * Lays out the day from the orders and, when it has come, the server's summary. One set of counts
 * is chosen here and shared by the hero and the figures, so the two can't disagree. The member's
 * rights decide on amounts, reports and intake. What matters first is drawn directly; the rest
 * sits in `Below` steps that work with the `TopFirst` around this component in `OrdersSection`, so
 * it has to be used inside one.
 */
import { memo } from 'react';
import { useToday } from '~/core/data/useNow';
import type { Business } from '~/domain/entities/Business';
import type { DashboardCounts } from '~/domain/entities/MobileSummary';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { UserAccess } from '~/domain/entities/UserAccess';
import { AndroidUpdateCard } from '~/features/app_update/presentation/AndroidUpdateCard';
import { BookingTodayCard } from '~/features/bookings/presentation/BookingTodayCard';
import { SetupChecklistCard } from '~/features/support/presentation/SetupChecklistCard';
import { WhatsNewCard } from '~/features/support/presentation/WhatsNewCard';
import { Parts } from '~/ui/Parts';
import { countOrders, remainingTotal } from '../countOrders';
import { ActiveVehicles } from './ActiveVehicles';
import { AvailabilityCard } from './AvailabilityCard';
import { DashboardHero } from './DashboardHero';
import { DayFigures } from './DayFigures';
import classes from './Heading.module.css';
import { IntakeDraftDashboardBand } from './IntakeDraftDashboardBand';
import { PendingStrip } from './PendingStrip';
import { QuickActions } from './QuickActions';
import { RemainingPayments } from './RemainingPayments';
import { Below } from './TopFirst';
import { TradeWidgetsSection } from './TradeWidgetsSection';

/**
 * `Day` is memoised, so `orders` and `summary` must keep their identity while nothing has changed;
 * a new array on each draw would redraw the whole page.
 */
interface DayProps {
  access: UserAccess;
  business: Business;
  orders: readonly ServiceOrder[];
  /** The server's own count, which knows more than the phone. */
  summary?: DashboardCounts;
  /** That has come, or can't be had. Until then, the phone counts none of a long list out of sight. */
  isSeen: boolean;
}

/**
 * In the order in which a workshop looks for it. Loading anew, as after every write, draws it only once that has ended.
 */
export const Day = memo(function Day({ access, business, orders, summary, isSeen }: DayProps) {
  const today = useToday();
  // The summary wins whenever there is one. Without it the phone counts, but only once the day is
  // seen: before that it counts an empty list, and the figures that result are still behind
  // `hidden`.
  const counts = summary ?? countOrders(isSeen ? orders : [], today);
  // Used twice, for the hero's intake button and for the quick actions, so both offer intake to
  // the same members.
  const mayCreate = RolePermissions.canCreateOrders(access);
  // The steps run from 1 to 3, as `OrdersSection` sets `steps={3}`; the cards after the day share
  // step 3 with the vehicles. For the remaining total, `??` falls back to the phone's sum only
  // when the server gave none, so a total of 0 from the server is kept.
  return (
    <Parts>
      <DashboardHero counts={counts} mayCreate={mayCreate} />
      <PendingStrip />
      <BookingTodayCard />
      <Below step={1}>
        <DayFigures counts={counts} />
        {RolePermissions.seesAmounts(access) && (
          <RemainingPayments
            total={summary?.remainingTotal ?? remainingTotal(orders)}
            opensReports={RolePermissions.canViewReports(access)}
          />
        )}
        <IntakeDraftDashboardBand />
        <SetupChecklistCard />
      </Below>
      <Below step={2}>
        <AndroidUpdateCard />
        <WhatsNewCard access={access} />
        <AvailabilityCard />
        <TradeWidgetsSection />
      </Below>
      <Below step={3}>
        <h2 className={classes.heading}>Hızlı İşlemler</h2>
        <QuickActions business={business} mayCreate={mayCreate} />
        <h2 className={classes.heading}>Aktif Araçlar</h2>
        <ActiveVehicles orders={orders} seesAmounts={RolePermissions.seesAmounts(access)} />
      </Below>
    </Parts>
  );
});
