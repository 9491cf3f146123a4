/*
 * Lists the customer notifications of a vehicle, asked for by a growing number of visits. While
 * they are not whole, a marker row ends the list. Once that row is mounted with nothing loading
 * and no error, it raises the number, which changes the watched provider and starts the next
 * round.
 */
import chat from 'icon:chat';
import notificationsOff from 'icon:notifications_off';
import sms from 'icon:sms';
import { useEffect, useState } from 'react';
import { useWatch } from '~/core/container';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { useLatest } from '~/core/utils/useLatest';
import type { CustomerNotification } from '~/domain/entities/CustomerNotification';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { NotificationStatus } from '~/domain/enums/NotificationStatus';
import { NotificationTemplateType } from '~/domain/enums/NotificationTemplateType';
import { ordersProvider } from '~/features/providers/orders';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { Loaded } from '~/shared/widgets/Loaded';
import { Card } from '~/ui/Card';
import { CentredProgress } from '~/ui/CentredProgress';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { VirtualList } from '~/ui/VirtualList';
import { vehicleNotificationsProvider } from '../vehicleNotificationsProvider';

/** Of how many visits the messages are asked for, and again whenever somebody comes to their end. */
const AT_A_TIME = 10;

/** Stands at the end for those that are still to come. */
const MORE = 'more';

export function NotificationsTab({ vehicle }: { vehicle: Vehicle }) {
  // The orders are not used here: Loaded holds the list back until they have a value, and shows
  // their loading or failure in the meantime.
  return <Loaded source={ordersProvider(vehicle.id)}>{() => <Notifications vehicleId={vehicle.id} />}</Loaded>;
}

function Notifications({ vehicleId }: { vehicleId: string }) {
  const [visits, setVisits] = useState(AT_A_TIME);
  const { notifications, isWhole, ...coming } = useWatch(vehicleNotificationsProvider({ vehicleId, visits }));
  // An empty list alone proves nothing: the first 10 visits may have no message and the next one
  // may have some. In that case the marker row is the only row, and it asks on.
  if (isWhole && notifications.length === 0) {
    return (
      <EmptyState
        icon={notificationsOff}
        title="Bildirim geçmişi yok"
        subtitle="İş emri ekranından müşteriye WhatsApp/e-posta bildirimi gönderebilirsiniz."
      />
    );
  }
  // The marker is a string among objects, so comparing a row with MORE both picks what is drawn
  // and narrows the type to a notification.
  const rows: readonly (CustomerNotification | typeof MORE)[] = isWhole ? notifications : [...notifications, MORE];
  // The number of visits is the key of More, so each step from 10 to 20 to 30 mounts a new one
  // whose effect runs again. Without it, a round that is answered at once would leave isReached
  // true throughout, and the asking would stop there.
  return (
    <VirtualList items={rows} itemHeight={80}>
      {(row) =>
        row === MORE ? (
          <More key={visits} {...coming} onReached={() => setVisits(visits + AT_A_TIME)} />
        ) : (
          <Card>
            <NotificationTile notification={row} />
          </Card>
        )
      }
    </VirtualList>
  );
}

interface MoreProps {
  loading: boolean;
  error: unknown;
  onReached: () => void;
}

function More({ loading, error, onReached }: MoreProps) {
  // An error keeps this false, so a failed round is not followed by a larger one; the retry is
  // shown instead.
  const isReached = !loading && error === undefined;
  // onReached is a new function at each render. Going through useLatest lets the effect depend on
  // isReached alone and still call the current one.
  const reached = useLatest(onReached);
  useEffect(() => {
    if (isReached) reached();
  }, [isReached]);
  // The progress stays while isReached is true, because the effect is about to ask for more.
  return loading || isReached ? <CentredProgress /> : <ErrorRetry compact error={error} />;
}

function NotificationTile({ notification }: { notification: CustomerNotification }) {
  const { channel, templateType, status, createdAt } = notification;
  // Only whatsapp has an icon of its own; every other channel gets the one for sms.
  return (
    <ListTile
      icon={<Icon path={channel === 'whatsapp' ? chat : sms} color={SignalColor.green} />}
      title={<b>{NotificationTemplateType[templateType].label}</b>}
      subtitle={`${NotificationStatus[status].label} • ${FormatUtils.dateTime(createdAt)}`}
    />
  );
}
