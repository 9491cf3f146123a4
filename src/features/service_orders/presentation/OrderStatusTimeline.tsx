/*
 * Shows how far an order has come as a column of steps, the passed ones with a check mark. The
 * order gives the current status, and orderStagesProvider gives the times at which stages were
 * reached; buildTimelineSteps joins the two into rows. With a tap handler, the column also becomes
 * a single target for changing the status.
 */
import check from 'icon:check';
import { useWatch } from '~/core/container';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { ServiceOrderStatus } from '~/domain/enums/ServiceOrderStatus';
import { serviceOrderStatusStyle } from '~/shared/statusStyles';
import { Icon } from '~/ui/Icon';
import { tapArea } from '~/ui/tapArea';
import { orderStagesProvider } from '../orderStagesProvider';
import { buildTimelineSteps, type TimelineStep } from '../orderTimeline';
import classes from './OrderStatusTimeline.module.css';

interface OrderStatusTimelineProps {
  order: ServiceOrder;
  /** Makes the whole timeline one button. */
  onTap?: () => void;
}

export function OrderStatusTimeline({ order, onTap }: OrderStatusTimelineProps) {
  const { id, status, intakeAt } = order;
  // Until the stages are known, this much is: it came in.
  const { value: times = [{ status: 'received' as const, at: intakeAt }] } = useWatch(orderStagesProvider(id));
  const label = `Durum: ${ServiceOrderStatus[status].label}.`;
  // The spread comes last, so a role or label that tapArea returns replaces the ones written above
  // it.
  return (
    <div
      role="img"
      aria-label={label}
      className={onTap ? classes.tappable : undefined}
      data-key="status-stepper"
      {...tapArea(onTap, `${label} Durum güncellemek için dokunun.`)}
    >
      {buildTimelineSteps(status, times).map((step) => (
        <TimelineRow key={step.status} step={step} />
      ))}
    </div>
  );
}

/**
 * Takes a step apart in its parameters; the state picks icon and size, and the status picks label
 * and tone.
 */
function TimelineRow({ step: { status, state, at } }: { step: TimelineStep }) {
  const style = serviceOrderStatusStyle(status);
  // A step without a time adds none, and "şu an" is added for the current step alone. With no text
  // left, the paragraph is not drawn.
  const time = joined([at && FormatUtils.dateTime(at), state === 'current' && 'şu an']);
  return (
    <div className={classes.row} data-state={state} data-tone={style.tone}>
      <div className={classes.rail}>
        <span className={classes.dot}>
          <Icon path={state === 'passed' ? check : style.icon} size={state === 'current' ? 16 : 13} />
        </span>
      </div>
      <div className={classes.texts}>
        <p className={classes.label}>{style.label}</p>
        {time && <p className={classes.time}>{time}</p>}
      </div>
    </div>
  );
}
