/*
 * Shows the primary actions of a plan as buttons and puts the secondary ones behind a button that
 * opens a sheet. Either way the chosen action ends in the run callback, and the running action
 * comes back as a prop to mark a button as busy. An action from the sheet has no button here, so
 * the button of the sheet shows it as busy instead.
 */
import moreHoriz from 'icon:more_horiz';
import { useAppContext } from '~/core/router';
import { type TourKey, TourKeys } from '~/shared/tours/TourKeys';
import { TourTarget } from '~/shared/tours/TourTarget';
import { Button } from '~/ui/Button';
import { RvBottomBar } from '~/ui/RvBottomBar';
import { showAppSheet } from '~/ui/showAppSheet';
import { OrderAction } from '../OrderAction';
import type { OrderActionPlan } from '../planOrderActions';
import { MoreActions } from './MoreActions';
import classes from './OrderActionBar.module.css';
import { OrderActionLabel } from './OrderActionLabel';

/**
 * Only these two carry a tour step as buttons; other actions look up undefined.
 */
const tourKeys: Partial<Record<OrderAction, TourKey>> = {
  status: TourKeys.orderStatus,
  payment: TourKeys.orderPayment,
};

interface OrderActionBarProps {
  orderId: string;
  /**
   * The first primary action gets the filled button and the rest are outlined, so the order within
   * the plan matters.
   */
  plan: OrderActionPlan;
  run: (action: OrderAction) => void;
  /** Still on its way. */
  running?: OrderAction;
}

/** What is likely to come next as buttons, and the way to all the rest. */
export function OrderActionBar({ orderId, plan: { primary, secondary }, run, running }: OrderActionBarProps) {
  const context = useAppContext();
  const showMore = async () => {
    const action = await showAppSheet<OrderAction>(context, <MoreActions actions={secondary} orderId={orderId} />);
    // Without a chosen action there is nothing to run. The page may also have gone while the sheet
    // was open, so its context is checked again after the wait.
    if (action && context.mounted) run(action);
  };
  return (
    <RvBottomBar maxHeightFraction={0.4} dataKey="order-bottom-actions">
      <div className={classes.suggested}>
        {primary.map((action, i) => {
          const { key, icon } = OrderAction[action];
          return (
            <TourTarget key={action} tourKey={tourKeys[action]}>
              <Button
                variant={i === 0 ? 'filled' : 'outlined'}
                icon={icon}
                busy={running === action}
                onPressed={() => run(action)}
                dataKey={`order-${key}`}
              >
                <OrderActionLabel action={action} orderId={orderId} />
              </Button>
            </TourTarget>
          );
        })}
      </div>
      {secondary.length > 0 && (
        <TourTarget tourKey={secondary.includes('tracking') ? TourKeys.orderTrackingLink : undefined}>
          <Button
            wide
            variant="text"
            icon={moreHoriz}
            busy={running && secondary.includes(running)}
            onPressed={() => void showMore()}
            dataKey="order-more"
          >
            Diğer işlemler
          </Button>
        </TourTarget>
      )}
    </RvBottomBar>
  );
}
