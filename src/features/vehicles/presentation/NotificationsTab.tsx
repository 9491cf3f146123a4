import chat from 'icon:chat';
import notificationsOff from 'icon:notifications_off';
import sms from 'icon:sms';
import { useWatch } from '~/core/container';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { CustomerNotification } from '~/domain/entities/CustomerNotification';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { NotificationStatus } from '~/domain/enums/NotificationStatus';
import { NotificationTemplateType } from '~/domain/enums/NotificationTemplateType';
import { ordersProvider } from '~/features/providers/orders';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Loaded } from '~/shared/widgets/Loaded';
import { Card } from '~/ui/Card';
import { CentredProgress } from '~/ui/CentredProgress';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { vehicleNotificationsProvider } from '../vehicleNotificationsProvider';

export function NotificationsTab({ vehicle }: { vehicle: Vehicle }) {
  return <Loaded source={ordersProvider(vehicle.id)}>{() => <Notifications vehicleId={vehicle.id} />}</Loaded>;
}

function Notifications({ vehicleId }: { vehicleId: string }) {
  const { notifications, loading } = useWatch(vehicleNotificationsProvider(vehicleId));
  if (notifications.length === 0 && loading) return <CentredProgress />;
  if (notifications.length === 0) {
    return (
      <EmptyState
        icon={notificationsOff}
        title="Bildirim geçmişi yok"
        subtitle="İş emri ekranından müşteriye WhatsApp/e-posta bildirimi gönderebilirsiniz."
      />
    );
  }
  return notifications.map((notification, i) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids
    <Card key={i}>
      <NotificationTile notification={notification} />
    </Card>
  ));
}

function NotificationTile({ notification }: { notification: CustomerNotification }) {
  const { channel, templateType, status, createdAt } = notification;
  return (
    <ListTile
      icon={<Icon path={channel === 'whatsapp' ? chat : sms} color={SignalColor.green} />}
      title={<b>{NotificationTemplateType[templateType].label}</b>}
      subtitle={`${NotificationStatus[status].label} • ${FormatUtils.dateTime(createdAt)}`}
    />
  );
}
