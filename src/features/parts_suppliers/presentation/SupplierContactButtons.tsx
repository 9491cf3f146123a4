/*
 * Offers a call and a WhatsApp chat with a supplier. Both buttons hand an address to the platform
 * through one shared `open`, which tells the user when nothing could be opened.
 */
import call from 'icon:call';
import chat from 'icon:chat';
import { useAppHost } from '~/core/router';
import { dialled } from '~/core/utils/phoneNumbers';
import { WhatsAppUtils } from '~/core/utils/WhatsAppUtils';
import { platform } from '~/platform';
import { Button } from '~/ui/Button';
import classes from './SupplierContactButtons.module.css';

interface SupplierContactButtonsProps {
  name: string;
  phone: string;
  /** Stands written in the chat. */
  message: string;
  keyPrefix: string;
}

/** Nothing for a supplier without a number. */
export function SupplierContactButtons({ name, phone, message, keyPrefix }: SupplierContactButtonsProps) {
  const { messenger } = useAppHost();
  const number = dialled(phone);
  // What `dialled` leaves must hold a digit at least; a text without one gives no buttons, rather
  // than a `tel:` address that leads nowhere.
  if (!/\d/.test(number)) return null;

  // The platform can answer false or reject. The `catch` turns the second into the first, so both
  // end in the same message and the buttons can drop the promise with `void`.
  const open = async (url: string) => {
    const opened = await platform.urlLauncher.open(url).catch(() => false);
    if (!opened) messenger.show({ content: 'Uygulama açılamadı.', durationMs: 4_000 });
  };
  return (
    <div className={classes.buttons}>
      <Button
        variant="outlined"
        icon={call}
        label={`Ara: ${name}`}
        onPressed={() => void open(`tel:${number}`)}
        dataKey={`${keyPrefix}-call`}
      >
        Ara
      </Button>
      <Button
        variant="outlined"
        icon={chat}
        label={`WhatsApp: ${name}`}
        onPressed={() => void open(WhatsAppUtils.waUri(message, { phone }))}
        dataKey={`${keyPrefix}-whatsapp`}
      >
        WhatsApp
      </Button>
    </div>
  );
}
