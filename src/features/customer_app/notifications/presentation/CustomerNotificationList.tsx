/*
 * Shows a vehicle owner's inbox and reports it to the server as read. One provider feeds both
 * paths: AccountLoaded draws its value as rows, while the listener in useMarkRead calls
 * markAllRead when a settled value holds something unread. That call does not write to the
 * provider, so unread rows stay highlighted until the next load. A tap turns the notification's
 * web path into an app route and opens that.
 */
import notifications from 'icon:notifications';
import notificationsActive from 'icon:notifications_active';
import { useRef } from 'react';
import { useContainer, useListen } from '~/core/container';
import { CustomerApiException } from '~/core/network/CustomerApiException';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { customerNotificationRepositoryProvider } from '~/data/providers/customerNotificationRepositoryProvider';
import type { CustomerInbox, CustomerNotification } from '~/domain/entities/customer_inbox/CustomerNotification';
import { AccountLoaded } from '~/features/customer_app/session/AccountLoaded';
import { settleRefresh } from '~/features/customer_app/session/settleRefresh';
import { withCustomerToken } from '~/features/customer_app/session/withCustomerToken';
import { openAppRoute } from '~/features/notifications/openAppRoute';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Divider } from '~/ui/Divider';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { VirtualList } from '~/ui/VirtualList';
import { customerNotificationsProvider } from '../customerNotificationsProvider';
import { customerRouteForPath } from '../customerRouteForPath';
import classes from './CustomerNotificationList.module.css';

export function CustomerNotificationList() {
  const container = useContainer();
  // Called here and not in a row, so one listener serves the whole list and a row that scrolls in
  // or out starts no request.
  useMarkRead();
  return (
    <AccountLoaded source={customerNotificationsProvider} failure="Bildirimler yüklenemedi">
      {(inbox) => (
        <PlateRefreshIndicator onRefresh={() => settleRefresh(container.refresh(customerNotificationsProvider))}>
          {inbox.notifications.length === 0 ? (
            <EmptyState icon={notifications} title="Henüz bildirimin yok" />
          ) : (
            <VirtualList items={inbox.notifications} keyOf={({ id }) => String(id)} itemHeight={88}>
              {(notification) => <NotificationRow notification={notification} />}
            </VirtualList>
          )}
        </PlateRefreshIndicator>
      )}
    </AccountLoaded>
  );
}

function NotificationRow({ notification }: { notification: CustomerNotification }) {
  const router = useRouter();
  const { title, body, url, read, createdAt } = notification;
  const icon = read ? (
    <Icon path={notifications} color={rvTokens.textMuted} />
  ) : (
    <Icon path={notificationsActive} color={rvTokens.accentStrong} label="Okunmadı" />
  );
  // A missing body or date drops out, so no blank line is left behind. With neither, the subtitle
  // is `false` and nothing stands under the title.
  const lines = [body, createdAt && FormatUtils.dateTime(createdAt)].filter(Boolean);
  return (
    <>
      <ListTile
        icon={icon}
        title={<span className={read ? undefined : classes.unread}>{title}</span>}
        subtitle={lines.length > 0 && <span className={classes.lines}>{lines.join('\n')}</span>}
        onTap={() => openAppRoute(router, customerRouteForPath(url))}
      />
      <Divider height={1} />
    </>
  );
}

/** What has been shown counts as read. The rows keep their look until the next load. */
function useMarkRead(): void {
  const container = useContainer();
  // A ref and not state, because the next event has to see the change at once and the list need
  // not render again for it.
  const isMarking = useRef(false);
  const mark = async ({ notifications }: CustomerInbox) => {
    // An empty inbox stops here too, as `every` is true of no items. One unread among many is
    // enough to go on, and the single request then covers them all.
    if (isMarking.current || notifications.every(({ read }) => read)) return;
    isMarking.current = true;
    try {
      const repository = container.read(customerNotificationRepositoryProvider);
      await withCustomerToken(container, (token) => repository.markAllRead(token));
    } catch (error) {
      // The next load tries again.
      if (!(error instanceof CustomerApiException)) throw error;
    } finally {
      // Released after a failure as well; otherwise the flag would stay set and no later load
      // could try again while the list is open.
      isMarking.current = false;
    }
  };
  // The inbox may have been loaded before this list was mounted. With `immediately` such a value
  // is looked at too, not just the changes that follow.
  useListen(
    customerNotificationsProvider,
    ({ value, loading, error }) => {
      // A value that is still being reloaded, or that stands beside an error, is not marked.
      // Nobody waits for `mark`, so it has to deal with expected failures itself.
      if (value && !loading && error === undefined) void mark(value);
    },
    { immediately: true },
  );
}
