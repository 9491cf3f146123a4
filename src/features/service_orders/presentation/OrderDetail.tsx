/*
 * Lays out the page of one order and works out what this user may do with it. The user's access,
 * the business and the order give the allowed actions, and these are split into the plan for the
 * bottom bar. Taps in the bar and on the timeline go through the same run function, so both are
 * tracked as the running action.
 */
import hub from 'icon:hub';
import timeline from 'icon:timeline';
import { useState } from 'react';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { BoardVisibilityTile } from '~/features/board/presentation/BoardVisibilityTile';
import { CustomerNoteBanner } from '~/features/customers/presentation/CustomerNoteBanner';
import { LoyaltyOrderBanner } from '~/features/loyalty/presentation/LoyaltyOrderBanner';
import { vehicleProvider } from '~/features/providers/vehicles';
import { PageTour } from '~/features/tours/PageTour';
import { SaveAsTemplateAction } from '~/features/work_tools/presentation/SaveAsTemplateAction';
import { TourKeys } from '~/shared/tours/TourKeys';
import { TourTarget } from '~/shared/tours/TourTarget';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { OneByOne } from '~/ui/OneByOne';
import { Scaffold } from '~/ui/Scaffold';
import { allowedOrderActions } from '../allowedOrderActions';
import type { OrderAction } from '../OrderAction';
import { planOrderActions } from '../planOrderActions';
import { DeliveryInfo } from './DeliveryInfo';
import { OrderActionBar } from './OrderActionBar';
import { OrderHeader } from './OrderHeader';
import { OrderStatusTimeline } from './OrderStatusTimeline';
import { OrderTexts } from './OrderTexts';
import { PaymentSummary } from './PaymentSummary';
import { runOrderAction } from './runOrderAction';
import { SharedHistoryChoice } from './SharedHistoryChoice';
import { TrackingShareCard } from './TrackingShareCard';

export function OrderDetail({ order, offersTracking }: { order: ServiceOrder; offersTracking: boolean }) {
  const context = useAppContext();
  // Watches only the access of the user, which is undefined when there is no user; the checks
  // below get it as it is.
  const access = useWatch(currentUserProvider, (user) => user?.access);
  const business = useWatch(currentBusinessProvider);
  // Undefined until the vehicle is read. The page doesn't wait for it: the title falls back to "İş
  // Emri", and an action started by then is run without a vehicle.
  const { value: vehicle } = useWatch(vehicleProvider(order.vehicleId));
  const [running, setRunning] = useState<OrderAction>();

  const allowed = allowedOrderActions({ order, access, business });
  // The plan is only told whether something is left to pay: 4150 becomes true, 0 or no amount
  // becomes false.
  const plan = planOrderActions(order.status, allowed, Boolean(ServiceOrder.remainingAmount(order)));
  const run = async (action: OrderAction) => {
    setRunning(action);
    // Clears the mark only if it still belongs to this action. If payment is started while status
    // is under way, the end of status finds payment there and leaves it busy.
    const done = () => setRunning((latest) => (latest === action ? undefined : latest));
    // finally also clears the mark when the action fails, or its button would stay busy. The
    // failure itself still reaches the caller.
    await runOrderAction(context, action, order, vehicle).finally(done);
  };
  // Guards both places with money or sharing: the tracking card, which also needs an order that
  // isn't closed, and the payment summary.
  const seesAmounts = RolePermissions.seesAmounts(access);

  // The sections for status and payment take their tour step only when that action is among the
  // secondary ones. As a primary action its button in the bar carries the step, so a step doesn't
  // get two targets. The timeline can be tapped only if changing the status is allowed.
  return (
    <Scaffold
      title={vehicle?.plateDisplay || 'İş Emri'}
      actions={<SaveAsTemplateAction order={order} access={access} />}
      contentWidth={640}
      bottomBar={<OrderActionBar orderId={order.id} plan={plan} run={run} running={running} />}
    >
      {offersTracking && seesAmounts && !ServiceOrder.isClosed(order) && (
        <TrackingShareCard key={`tracking-share-${order.id}`} order={order} vehicle={vehicle} />
      )}
      <CustomerNoteBanner customerId={order.customerId} />
      <LoyaltyOrderBanner order={order} access={access} />
      <BoardVisibilityTile order={order} access={access} />
      <OneByOne>
        <OrderHeader order={order} vehicle={vehicle} />
        <TourTarget tourKey={plan.secondary.includes('status') ? TourKeys.orderStatus : undefined}>
          <SectionCard title="Durum Akışı" icon={timeline}>
            <OrderStatusTimeline order={order} onTap={allowed.has('status') ? () => run('status') : undefined} />
          </SectionCard>
        </TourTarget>
        {seesAmounts && (
          <TourTarget tourKey={plan.secondary.includes('payment') ? TourKeys.orderPayment : undefined}>
            <PaymentSummary order={order} />
          </TourTarget>
        )}
        <OrderTexts order={order} />
        {order.status === 'delivered' && <DeliveryInfo order={order} />}
        {RolePermissions.canToggleSharedHistory(access) && (
          <SectionCard title="Ortak Araç Geçmişi" icon={hub}>
            <SharedHistoryChoice order={order} />
          </SectionCard>
        )}
        <PageTour id="serviceOrder" />
      </OneByOne>
    </Scaffold>
  );
}
