import chat from 'icon:chat';
import contentCopy from 'icon:content_copy';
import { useState } from 'react';
import { type AppContext, useLayer } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { errorText } from '~/core/utils/errorText';
import { trackingRepositoryProvider } from '~/data/providers/trackingRepositoryProvider';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { Button } from '~/ui/Button';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { copyWithNotice } from '~/ui/copyWithNotice';
import { Dialog } from '~/ui/Dialog';
import { Stack } from '~/ui/Stack';
import { showAppSnack } from '~/ui/showAppSnack';
import { NO_TRACKING_LINK, sendTrackingLinkToCustomer } from './sendTrackingLink';
import classes from './showTrackingLink.module.css';
import { TrackingReceiver } from './TrackingReceiver';

/** Shows the link on which the customer follows the order, to copy, send or revoke it. */
export async function showTrackingLink(context: AppContext, order: ServiceOrder, vehicle?: Vehicle): Promise<void> {
  let url: string;
  try {
    url = (await context.container.read(trackingRepositoryProvider).createTrackingLink(order.id)).url;
  } catch (error) {
    if (context.mounted) showAppSnack(context, errorText(error), 'error');
    return;
  }
  if (!context.mounted) return;
  if (!url.trim()) {
    showAppSnack(context, NO_TRACKING_LINK, 'error');
    return;
  }
  const sends = await context.router.show<boolean>(<TrackingLinkDialog page={context} order={order} url={url} />);
  if (sends && context.mounted) await sendTrackingLinkToCustomer(context, order, { vehicle });
}

interface TrackingLinkDialogProps {
  /** The one below, which says what has happened once the dialog is closed. */
  page: AppContext;
  order: ServiceOrder;
  url: string;
}

/** Ends with true when the link is to be sent. */
function TrackingLinkDialog({ page, order, url }: TrackingLinkDialogProps) {
  const { close } = useLayer<boolean>();
  const [revoking, setRevoking] = useState(false);

  const copy = async () => {
    const notice = 'Takip linki panoya kopyalandı.';
    if (await copyWithNotice(page, url, 'Takip linki', { notice })) close();
  };
  const revoke = async () => {
    const isMeant = await confirmDestructive(page, {
      title: 'Takip linki iptal edilsin mi?',
      message: 'Müşteriye gönderilen link hemen çalışmaz olur. Yeni link üretirseniz onu yeniden göndermeniz gerekir.',
      label: 'Linki İptal Et',
    });
    if (!isMeant) return;
    setRevoking(true);
    try {
      await page.container.read(trackingRepositoryProvider).revokeTrackingLink(order.id);
      close();
      if (page.mounted) showAppSnack(page, 'Takip linki iptal edildi.', 'success');
    } catch (error) {
      if (page.mounted) showAppSnack(page, `Takip linki iptal edilemedi. ${errorText(error)}`, 'error');
    } finally {
      setRevoking(false);
    }
  };

  return (
    <Dialog
      title="Müşteri Takip Linki"
      actions={
        <>
          <div className={classes.actions}>
            <Button
              variant="text"
              color={SignalColor.red}
              busy={revoking}
              onPressed={() => void revoke()}
              dataKey="tracking-revoke"
            >
              Linki İptal Et
            </Button>
            <Button variant="text" onPressed={() => close()} dataKey="tracking-close">
              Kapat
            </Button>
            <Button variant="text" icon={contentCopy} onPressed={() => void copy()} dataKey="tracking-copy">
              Kopyala
            </Button>
          </div>
          <Button wide icon={chat} onPressed={() => close(true)} dataKey="tracking-whatsapp">
            WhatsApp'tan gönder
          </Button>
        </>
      }
    >
      <Stack>
        <TrackingReceiver order={order} />
        <p>Müşteri bu linkten aracının durumunu canlı takip eder. İç notlar ve fiyat detayları görünmez.</p>
        <p className={classes.link}>{url}</p>
      </Stack>
    </Dialog>
  );
}
