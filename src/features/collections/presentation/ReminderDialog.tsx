/*
 * Shows the suggested message and passes it on, either to the clipboard or to a chat. Both buttons
 * go through `passOn`, which wraps the work in one shared `save`, and both take the text from
 * `checked`, so the amount is looked at before the text leaves the dialog.
 */
import chat from 'icon:chat';
import contentCopy from 'icon:content_copy';
import { type AppContext, useLayer } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import type { OverdueOrderSummary } from '~/domain/entities/OverdueOrderSummary';
import type { PaymentReminderResult } from '~/domain/entities/PaymentReminderResult';
import { checkAskedAmount } from '~/features/payments/checkAskedAmount';
import { Button } from '~/ui/Button';
import { copyWithNotice } from '~/ui/copyWithNotice';
import { Dialog } from '~/ui/Dialog';
import { Note } from '~/ui/Note';
import { openChat } from '~/ui/openChat';
import { Stack } from '~/ui/Stack';
import { useSave } from '~/ui/saving/useSave';

interface ReminderDialogProps {
  /** The one below, which says what has happened once the dialog is closed. */
  page: AppContext;
  order: OverdueOrderSummary;
  reminder: PaymentReminderResult;
}

/** Lets the user pass on the text that the server suggests. */
export function ReminderDialog({ page, order, reminder }: ReminderDialogProps) {
  const { close } = useLayer();
  const { suggestedMessage: message, reminderCount } = reminder;

  const { save } = useSave();
  /** As long as it asks for what is still owed. */
  const checked = async () => {
    // When this rejects, the message is not returned, so neither the clipboard nor the chat gets
    // it. The amount compared is the one of the order that the tile passed in.
    await checkAskedAmount(page.container, message, order.id, [order.remainingAmount]);
    return message;
  };
  const copy = async () => {
    // Closes only if copying reports success; otherwise the text stays in view for another try.
    if (await copyWithNotice(page, checked(), 'Mesaj', { notice: 'Mesaj panoya kopyalandı.' })) close();
  };
  const send = async () => {
    // Gets the promise and not the finished text. Awaiting the check first would move the call
    // further from the press, and browsers may refuse to open a window then.
    await openChat(
      page,
      checked().then((text) => ({ text })),
    );
    close();
  };
  // Handing over a text alters none of the app's data, hence `changesData: false`.
  const passOn = (by: () => Promise<void>) => void save(by, { changesData: false, failed: errorText });

  return (
    <Dialog
      title="Hatırlatma Mesajı"
      actions={
        <>
          <Button variant="text" onPressed={() => close()} dataKey="reminder-close">
            Kapat
          </Button>
          <Button variant="text" icon={contentCopy} onPressed={() => passOn(copy)} dataKey="reminder-copy">
            Kopyala
          </Button>
          <Button icon={chat} onPressed={() => passOn(send)} dataKey="reminder-whatsapp">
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
