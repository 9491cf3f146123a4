import chat from 'icon:chat';
import close from 'icon:close';
import link from 'icon:link';
import { useRef, useState } from 'react';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { IconButton } from '~/ui/IconButton';
import { Text } from '~/ui/Text';
import { sendTrackingLinkToCustomer } from './sendTrackingLink';
import { TrackingReceiver } from './TrackingReceiver';
import classes from './TrackingShareCard.module.css';

/** Offers to send a new order's tracking link. Once closed, it is gone until the page is opened again. */
export function TrackingShareCard({ order, vehicle }: { order: ServiceOrder; vehicle?: Vehicle }) {
  const context = useAppContext();
  const button = useRef<HTMLDivElement>(null);
  const [dismissed, setDismissed] = useState(false);
  const [busy, setBusy] = useState(false);
  if (dismissed) return null;

  const send = async () => {
    setBusy(true);
    try {
      await sendTrackingLinkToCustomer(context, order, { vehicle, origin: button.current?.getBoundingClientRect() });
    } finally {
      setBusy(false);
    }
  };
  return (
    <Card color={tintedCard(SignalColor.green, 0.08)} dataKey="tracking-share-card">
      <div className={classes.head}>
        <Icon path={link} size={20} />
        <h2 className={classes.title}>Müşteriye takip linki gönderin</h2>
        <IconButton
          icon={close}
          tooltip="Kapat"
          onPressed={() => setDismissed(true)}
          dataKey="tracking-share-dismiss"
        />
      </div>
      <div className={classes.content}>
        <TrackingReceiver order={order} />
        <Text color={rvTokens.textSecondary}>
          Müşteriniz aracının durumunu bu linkten izler. WhatsApp hazır mesajla açılır; göndermeyi siz yaparsınız.
        </Text>
        <div ref={button}>
          <Button wide icon={chat} busy={busy} onPressed={() => void send()} dataKey="tracking-share-whatsapp">
            WhatsApp'tan gönder
          </Button>
        </div>
      </div>
    </Card>
  );
}
