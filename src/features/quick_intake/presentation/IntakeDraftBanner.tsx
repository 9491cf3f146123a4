import cloudOff from 'icon:cloud_off';
import remove from 'icon:delete';
import drafts from 'icon:drafts';
import { useAppContext } from '~/core/router/AppContext';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { joined } from '~/core/utils/joined';
import { askToConfirm } from '~/ui/askToConfirm';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import classes from './IntakeDraftBanner.module.css';

interface IntakeDraftBannerProps {
  message: string;
  /** The message tells of something that failed. */
  warning: boolean;
  /** The server has made a customer or a vehicle of the draft already. */
  serverRecordsKept: boolean;
  /** Photos of the vehicle go with it. */
  photosLost?: boolean;
  /** Without it the draft can't be deleted, such as while it is being sent. */
  onDelete?: () => void;
}

/** Stands above an intake that was restored, or that could not be sent. */
export function IntakeDraftBanner({
  message,
  warning,
  serverRecordsKept,
  photosLost,
  onDelete,
}: IntakeDraftBannerProps) {
  const context = useAppContext();
  const color = warning ? SignalColor.orange : SignalColor.green;
  const ask = async () => {
    const losses = [
      photosLost && 'Çekilen fotoğraflar ve hasar işaretleri kaydedilmez.',
      serverRecordsKept && 'Sunucuda açılmış müşteri ya da araç kaydı silinmez.',
    ];
    const isSure = await askToConfirm(context, {
      title: 'Taslak silinsin mi? Bu bilgiler geri gelmez.',
      message: joined(losses, ' '),
      label: 'Sil',
      dataKey: 'intake-draft-delete-confirm',
    });
    if (isSure) onDelete?.();
  };
  return (
    <Card color={tintedCard(color, 0.08)} dataKey="intake-draft-banner">
      <div className={classes.banner}>
        <Icon path={warning ? cloudOff : drafts} size={20} color={color} />
        <div>
          <Text size={13.5} weight={700} dataKey="intake-draft-message">
            {message}
          </Text>
          <Note>Fotoğrafları iş emri açıldıktan sonra ekleyin. 7 günden eski taslaklar silinir.</Note>
        </div>
      </div>
      <div className={classes.action}>
        <Button
          variant="text"
          icon={remove}
          enabled={onDelete !== undefined}
          onPressed={ask}
          dataKey="intake-draft-delete"
        >
          Taslağı sil
        </Button>
      </div>
    </Card>
  );
}
