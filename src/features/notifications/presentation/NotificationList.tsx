import markEmailRead from 'icon:mark_email_read';
import { useState } from 'react';
import { useToday } from '~/core/data/useNow';
import { useAppContext } from '~/core/router';
import { StaggeredListItem } from '~/core/theme/motion/StaggeredListItem';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { inAppNotificationRepositoryProvider } from '~/data/providers/inAppNotificationRepositoryProvider';
import type { InAppNotification } from '~/domain/entities/InAppNotification';
import { inAppNotificationsProvider } from '~/features/providers/inAppNotifications';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import { SegmentedButton } from '~/ui/SegmentedButton';
import { VirtualList } from '~/ui/VirtualList';
import { groupByDay } from '../groupByDay';
import { openAppRoute } from '../openAppRoute';
import classes from './NotificationList.module.css';
import { NotificationTile } from './NotificationTile';

export function NotificationList({ notifications }: { notifications: readonly InAppNotification[] }) {
  const today = useToday();
  const context = useAppContext();
  const [unreadOnly, setUnreadOnly] = useState(false);
  const unread = notifications.filter(({ readAt }) => !readAt);
  const shown = unreadOnly ? unread : notifications;
  const rows = groupByDay(shown, today).flatMap((day): (string | InAppNotification)[] => [
    day.label,
    ...day.notifications,
  ]);

  const markRead = async ({ id }: InAppNotification) => {
    const { container } = context;
    try {
      await container.read(inAppNotificationRepositoryProvider).markRead(id);
      container.invalidate(inAppNotificationsProvider);
    } catch {
      // It stays unread, and can be tapped again.
    }
  };
  // Nobody waits for the server to have taken note.
  const open = (notification: InAppNotification) => {
    if (!notification.readAt) void markRead(notification);
    if (notification.route) openAppRoute(context.router, notification.route);
  };

  return (
    <div className={classes.list}>
      <SegmentedButton
        label="Gösterilen bildirimler"
        segments={[
          { value: false, label: 'Tümü' },
          { value: true, label: `Okunmamış (${unread.length})` },
        ]}
        value={unreadOnly}
        onChanged={setUnreadOnly}
        dataKey="notif-filter"
      />
      {shown.length === 0 && <AllRead onShowAll={() => setUnreadOnly(false)} />}
      <VirtualList
        items={rows}
        keyOf={(row) => (typeof row === 'string' ? row : row.id)}
        itemHeight={124}
        wanted={unreadOnly}
      >
        {(row, i) =>
          typeof row === 'string' ? (
            <h2 className={classes.day}>{row}</h2>
          ) : (
            <StaggeredListItem index={i}>
              <NotificationTile notification={row} onOpen={open} />
            </StaggeredListItem>
          )
        }
      </VirtualList>
    </div>
  );
}

function AllRead({ onShowAll }: { onShowAll: () => void }) {
  return (
    <div className={classes.allRead} data-key="notif-unread-empty">
      <Icon path={markEmailRead} size={48} color={rvTokens.textMuted} />
      <p>Okunmamış bildirim yok.</p>
      <Button variant="outlined" onPressed={onShowAll}>
        Tümünü göster
      </Button>
    </div>
  );
}
