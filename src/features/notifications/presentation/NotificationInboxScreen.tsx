import doneAll from 'icon:done_all';
import notifications from 'icon:notifications';
import tune from 'icon:tune';
import { useWatch } from '~/core/container';
import { reloadData } from '~/core/data/dataVersion';
import { useSave } from '~/core/data/useSave';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { useListenReloadError } from '~/core/widgets/useListenReloadError';
import { inAppNotificationRepositoryProvider } from '~/data/providers/inAppNotificationRepositoryProvider';
import { inAppNotificationsProvider } from '~/features/providers/inAppNotifications';
import { BosPlaka } from '~/shared/widgets/BosPlaka';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { IconButton } from '~/ui/IconButton';
import { Scaffold } from '~/ui/Scaffold';
import { SkeletonList } from '~/ui/SkeletonList';
import { NotificationList } from './NotificationList';

/** What the platform has to tell the workshop. */
export function NotificationInboxScreen() {
  const { router } = useAppContext();
  return (
    <Scaffold
      title="Bildirimler"
      actions={
        <>
          <ReadAllButton />
          <IconButton
            icon={tune}
            tooltip="Bildirim ayarları"
            onPressed={() => void router.push('/settings/notifications')}
            dataKey="notif-settings"
          />
        </>
      }
    >
      <Inbox />
    </Scaffold>
  );
}

function ReadAllButton() {
  const { container } = useAppContext();
  const unread = useWatch(inAppNotificationsProvider, ({ value }) => value?.unreadCount ?? 0);
  const { saving, save } = useSave();
  if (unread < 1) return null;
  const readAll = () => container.read(inAppNotificationRepositoryProvider).markAllRead();
  return (
    <IconButton
      icon={doneAll}
      tooltip="Tümünü okundu say"
      enabled={!saving}
      onPressed={() => void save(readAll, { failed: errorText })}
      dataKey="notif-read-all"
    />
  );
}

function Inbox() {
  const context = useAppContext();
  const { value: feed, loading, error } = useWatch(inAppNotificationsProvider);
  useListenReloadError(inAppNotificationsProvider);
  if (!feed && loading) return <SkeletonList count={5} itemHeight={88} />;
  if (!feed) return <ErrorRetry error={error} title="Bildirimler yüklenemedi" />;
  if (feed.items.length === 0) {
    return (
      <EmptyState
        icon={notifications}
        art={<BosPlaka />}
        title="Bildirim yok"
        subtitle="Randevu talepleri, müşteri onayları, teslim ve tahsilat hatırlatmaları burada görünecek."
      />
    );
  }
  return (
    <PlateRefreshIndicator onRefresh={() => reloadData(context, inAppNotificationsProvider)}>
      <NotificationList notifications={feed.items} />
    </PlateRefreshIndicator>
  );
}
