import doneAll from 'icon:done_all';
import notifications from 'icon:notifications';
import tune from 'icon:tune';
import { useWatch } from '~/core/container';
import { reloadData } from '~/core/data/dataVersion';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { inAppNotificationRepositoryProvider } from '~/data/providers/inAppNotificationRepositoryProvider';
import { inAppNotificationsProvider } from '~/features/providers/inAppNotifications';
import { BosPlaka } from '~/shared/widgets/BosPlaka';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Loaded } from '~/shared/widgets/Loaded';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { IconButton } from '~/ui/IconButton';
import { Scaffold } from '~/ui/Scaffold';
import { SkeletonList } from '~/ui/SkeletonList';
import { useSave } from '~/ui/saving/useSave';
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
  return (
    <Loaded
      source={inAppNotificationsProvider}
      placeholder={<SkeletonList count={5} itemHeight={88} />}
      failedTitle="Bildirimler yüklenemedi"
    >
      {({ items }) =>
        items.length === 0 ? (
          <EmptyState
            icon={notifications}
            art={<BosPlaka />}
            title="Bildirim yok"
            subtitle="Randevu talepleri, müşteri onayları, teslim ve tahsilat hatırlatmaları burada görünecek."
          />
        ) : (
          <PlateRefreshIndicator onRefresh={() => reloadData(context, inAppNotificationsProvider)}>
            <NotificationList notifications={items} />
          </PlateRefreshIndicator>
        )
      }
    </Loaded>
  );
}
