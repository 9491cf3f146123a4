/*
 * Shows one in-app notification as a card: icon, title, body, time and, for a service order, the
 * plate of its vehicle. Whether it is unread and whether it leads somewhere are worked out first,
 * and these two decide on tint, dot, chevron and tap. OrderPlate is a component of its own, so
 * orderPlatesProvider is watched just by tiles that refer to an order.
 */
import chevronRight from 'icon:chevron_right';
import type { CSSProperties } from 'react';
import { useWatch } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { tintedCard } from '~/core/theme/tintedCard';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { InAppNotification } from '~/domain/entities/InAppNotification';
import { PlateWidget } from '~/shared/widgets/PlateWidget';
import { RvSplitWrap } from '~/shared/widgets/RvSplitWrap';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { PressableScale } from '~/ui/PressableScale';
import { notificationLeadsSomewhere } from '../notificationLeadsSomewhere';
import { notificationIcon, notificationToneColor } from '../notificationLook';
import { orderPlatesProvider } from '../orderPlatesProvider';
import classes from './NotificationTile.module.css';

interface NotificationTileProps {
  notification: InAppNotification;
  /**
   * Is also called for an unread notification that leads nowhere, so it must cope with one that
   * has no target.
   */
  onOpen: (notification: InAppNotification) => void;
}

export function NotificationTile({ notification, onOpen }: NotificationTileProps) {
  const { id, event, referenceType, referenceId, readAt, createdAt } = notification;
  // In the markup below, false becomes undefined, which leaves the data-unread attribute out;
  // written as "false" it would still match a selector that asks for its presence.
  const isUnread = readAt === undefined;
  const leadsOn = notificationLeadsSomewhere(notification);
  const tone = notificationToneColor(event);
  // A tile can be tapped if it is unread or leads on. Unread without a target: tap but no chevron.
  // Read with a target: both. Read without a target: neither.
  return (
    <PressableScale onTap={isUnread || leadsOn ? () => onOpen(notification) : undefined} dataKey={`notif-${id}`}>
      <Card color={isUnread ? tintedCard(tone, 0.05) : undefined}>
        <div className={classes.tile} data-unread={isUnread || undefined} style={{ '--tone': tone } as CSSProperties}>
          <span className={classes.icon}>
            <Icon path={notificationIcon(event)} size={21} color={tone} />
          </span>
          <div className={classes.texts}>
            <p className={classes.title}>
              {InAppNotification.title(notification)}
              {isUnread && <span className={classes.dot} role="img" aria-label="Okunmadı" />}
            </p>
            <p className={classes.body}>{InAppNotification.body(notification)}</p>
            <RvSplitWrap>
              {referenceType === 'service_order' && referenceId !== undefined && <OrderPlate orderId={referenceId} />}
              <span className={classes.time}>{FormatUtils.dateTime(createdAt)}</span>
            </RvSplitWrap>
          </div>
          {leadsOn && (
            <span data-key="notif-target-chevron">
              <Icon path={chevronRight} size={20} color={rvTokens.textMuted} />
            </span>
          )}
        </div>
      </Card>
    </PressableScale>
  );
}

function OrderPlate({ orderId }: { orderId: number }) {
  const { value: plates, loading } = useWatch(orderPlatesProvider);
  // The map has text for keys, so order 42 is found under "42"; the bare number would find
  // nothing.
  const plate = plates?.get(String(orderId));
  // A known plate is shown even while the plates load again. Once they are there without this
  // order, or loading has ended with none, nothing is drawn.
  if (plate) return <PlateWidget plate={plate} size={13} />;
  // It keeps the room free: what stands below would move when the plate comes.
  return !plates && loading && <PlateWidget plate="34 ABC 123" size={13} coming />;
}
