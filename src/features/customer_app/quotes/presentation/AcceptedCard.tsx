/*
 * Shows the chosen business and up to two ways to reach it: WhatsApp with a prepared text, and a
 * phone call. Each button depends on its own number, so one can be missing while the other stands.
 * The WhatsApp number has to get through whatsappNumber before its button appears, and a tap then
 * builds the link and opens it.
 */
import call from 'icon:call';
import chat from 'icon:chat';
import { useAppContext } from '~/core/router';
import { WhatsAppUtils } from '~/core/utils/WhatsAppUtils';
import type { QuoteAccepted } from '~/domain/entities/customer_quotes/QuoteDetail';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { dialPhone } from '~/ui/dialPhone';
import { openExternalOrCopy } from '~/ui/openExternalOrCopy';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import { whatsappNumber } from '../../profile/whatsappNumber';
import classes from './quotes.module.css';

/** The workshop that was chosen, and how to reach it. */
export function AcceptedCard({ accepted }: { accepted: QuoteAccepted }) {
  // The defaults stand in for undefined alone. Address and phone have none, because their absence
  // is what hides their line and their button.
  const { businessName = '', businessAddress, businessPhone, whatsappPhone = '', whatsappMessage = '' } = accepted;
  const context = useAppContext();
  const number = whatsappNumber(whatsappPhone);
  const write = (to: string) => {
    // The encoding keeps the whole message in one query value: "Fren & balans" becomes
    // "Fren%20%26%20balans", where a bare & would end the text after "Fren ".
    const chatLink = `${WhatsAppUtils.chatUri(to)}?text=${encodeURIComponent(whatsappMessage)}`;
    // A missing message has become an empty string above, so || is needed here to fall back to the
    // number; ?? would let the empty string through.
    void openExternalOrCopy(context, chatLink, whatsappMessage || to, 'WhatsApp açılamadı; mesaj');
  };
  return (
    <Card padding={12}>
      <Stack>
        <div>
          <Text weight={700}>Seçtiğin işletme: {businessName}</Text>
          {businessAddress && <p>{businessAddress}</p>}
        </div>
        <p>Mesajı sen gönderirsin; WhatsApp açılır, metin hazır gelir.</p>
        <div className={classes.row}>
          {number && (
            <Button icon={chat} onPressed={() => write(number)}>
              WhatsApp'tan yaz
            </Button>
          )}
          {businessPhone && (
            <Button variant="outlined" icon={call} onPressed={() => void dialPhone(context, businessPhone)}>
              Ara
            </Button>
          )}
        </div>
      </Stack>
    </Card>
  );
}
