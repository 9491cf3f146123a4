/*
 * Draws an order card that can be swiped, long-pressed, or worked through plain buttons beneath
 * it. The three ways share one set of actions from quickActions, so what is undefined there is
 * left out of the swipes, the menu and the buttons alike. A long press opens a sheet around
 * QuickMenu, which closes with the tapped action, and the row then runs it.
 */
import { memo } from 'react';
import type { AppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { AppHaptics } from '~/platform/AppHaptics';
import { Button } from '~/ui/Button';
import { Sheet } from '~/ui/Sheet';
import { SwipeRow } from '~/ui/SwipeRow';
import { useLongPress } from '~/ui/useLongPress';
import { OrderCard, type OrderCardProps } from './OrderCard';
import classes from './OrderRow.module.css';
import { QuickMenu } from './QuickMenu';
import { type QuickAction, quickActions } from './quickActions';

/**
 * Keeps the order of its arguments, so callers decide the order on the screen by how they list the
 * actions.
 */
const present = (...actions: (QuickAction | undefined)[]) => actions.filter((action) => action !== undefined);

interface OrderRowProps extends OrderCardProps {
  /** The page's: the row itself may have been scrolled away by the time that the order has moved on. */
  context: AppContext;
  /** One that can be called. */
  phone?: string;
  canAdvance: boolean;
}

/** An order whose usual next steps take one gesture. Drawn once, however often the list around it is. */
export const OrderRow = memo(function OrderRow(props: OrderRowProps) {
  const { context, order, vehicle, isVehicleComing, phone, canAdvance } = props;
  const plate = vehicle?.plateDisplay;
  const { open, pickStatus, advance, call, copyPlate } = quickActions(context, order, { plate, phone, canAdvance });
  // Advancing wins over choosing a status. With neither, the right side of the swipe gets
  // undefined.
  const toTheRight = advance ?? pickStatus;
  // The copy changes the label alone: name and run stay those of the swipe, so both ways do the
  // same.
  const withoutGesture = present(pickStatus, advance && { ...advance, label: `Sonraki aşama: ${advance.label}` }, call);

  const openMenu = async () => {
    void AppHaptics.selection();
    const menu = <QuickMenu actions={present(open, pickStatus, call, copyPlate)} />;
    const chosen = await context.router.show<QuickAction>(
      <Sheet dragHandle label="Hızlı menü">
        {menu}
      </Sheet>,
    );
    // The sheet may close without a choice, and the page may be left meanwhile, so both are
    // checked after the wait.
    if (context.mounted) await chosen?.run();
  };

  return (
    <div className={classes.row} {...useLongPress(() => void openMenu())} data-key={`order-row-${order.id}`}>
      <SwipeRow
        right={toTheRight && { ...toTheRight, color: SignalColor.orange }}
        left={call && { ...call, color: SignalColor.green }}
        dataKey={`swipe-${order.id}`}
      >
        <OrderCard order={order} vehicle={vehicle} isVehicleComing={isVehicleComing} />
      </SwipeRow>
      <div className={classes.actions}>
        {withoutGesture.map(({ name, label, run }) => (
          <Button key={name} variant="text" onPressed={run}>
            {label}
          </Button>
        ))}
      </div>
    </div>
  );
});
