import chat from 'icon:chat';
import contentCopy from 'icon:content_copy';
import { type AppContext, useLayer } from '~/core/router';
import { WhatsAppUtils } from '~/core/utils/WhatsAppUtils';
import type { PaymentReminderResult } from '~/domain/entities/PaymentReminderResult';
import { Button } from '~/ui/Button';
import { copyWithNotice } from '~/ui/copyWithNotice';
import { Dialog } from '~/ui/Dialog';
import { Note } from '~/ui/Note';
import { openExternalOrCopy } from '~/ui/openExternalOrCopy';
import { Stack } from '~/ui/Stack';

interface ReminderDialogProps {
  /** The one below, which says what has happened once the dialog is closed. */
  page: AppContext;
  reminder: PaymentReminderResult;
}

/** Lets the user pass on the text that the server suggests. */
export function ReminderDialog({ page, reminder }: ReminderDialogProps) {
  const { close } = useLayer();
  const { suggestedMessage: message, reminderCount } = reminder;

  const copy = async () => {
    if (await copyWithNotice(page, message, 'Mesaj', { notice: 'Mesaj panoya kopyalandı.' })) close();
  };
  const send = async () => {
    await openExternalOrCopy(page, WhatsAppUtils.waUri(message), message, 'WhatsApp açılamadı; mesaj');
    close();
  };

  return (
    <Dialog
      title="Hatırlatma Mesajı"
      actions={
        <>
          <Button variant="text" onPressed={() => close()} dataKey="reminder-close">
            Kapat
          </Button>
          <Button variant="text" icon={contentCopy} onPressed={() => void copy()} dataKey="reminder-copy">
            Kopyala
          </Button>
          <Button icon={chat} onPressed={() => void send()} dataKey="reminder-whatsapp">
            WhatsApp
          </Button>
        </>
      }
    >
      <Stack gap={12}>
        <p>{message}</p>
        <Note faint>{`Toplam ${reminderCount} hatırlatma kaydedildi.`}</Note>
      </Stack>
    </Dialog>
  );
}
