import call from 'icon:call';
import chat from 'icon:chat';
import link from 'icon:link';
import mail from 'icon:mail';
import sms from 'icon:sms';
import { useWatch } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { NotificationChannel } from '~/domain/enums/NotificationChannel';
import { NotificationStatus } from '~/domain/enums/NotificationStatus';
import { NotificationTemplateType } from '~/domain/enums/NotificationTemplateType';
import { notificationsProvider } from '~/features/providers/notifications';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { ProgressBar } from '~/ui/ProgressBar';
import { Text } from '~/ui/Text';
import classes from './NotificationScreen.module.css';

const icons: Readonly<Record<NotificationChannel, string>> = {
  whatsapp: chat,
  sms,
  phoneCall: call,
  customerLink: link,
  email: mail,
};

/** What the customer has been sent about the order. */
export function NotificationHistory({ orderId }: { orderId: string }) {
  const { value: sent, loading, error } = useWatch(notificationsProvider(orderId));
  if (!sent) return loading ? <ProgressBar /> : <ErrorRetry error={error} compact />;
  if (sent.length === 0) return <Text color={rvTokens.textMuted}>Bu iş emri için henüz bildirim gönderilmedi.</Text>;
  return sent.map(({ channel, templateType, status, createdAt }, i) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids
    <Card key={i}>
      <ListTile
        icon={<Icon path={icons[channel]} color={SignalColor.green} />}
        title={<b>{NotificationTemplateType[templateType].label}</b>}
        subtitle={
          <span className={classes.lines}>
            {`${NotificationChannel[channel].label} • ${NotificationStatus[status].label}\n${FormatUtils.dateTime(createdAt)}`}
          </span>
        }
      />
    </Card>
  ));
}
