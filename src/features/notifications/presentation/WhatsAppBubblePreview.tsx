/*
 * Draws the trimmed text in a chat bubble under a caption, and updates with whatever text it is
 * given.
 */
import chat from 'icon:chat';
import { Icon } from '~/ui/Icon';
import { BubbleTail } from './BubbleTail';
import classes from './WhatsAppBubblePreview.module.css';

/** A message as it will stand in the customer's chat. */
export function WhatsAppBubblePreview({ text }: { text: string }) {
  // A text of nothing but blanks becomes empty here, and so shows the "Mesaj boş" hint.
  const message = text.trim();
  return (
    <section className={classes.preview} aria-label="WhatsApp önizlemesi" data-key="whatsapp-bubble-preview">
      <p className={classes.caption}>
        <Icon path={chat} size={16} />
        Müşteri böyle görecek
      </p>
      <div className={classes.bubble}>
        {message || <span className={classes.empty}>Mesaj boş</span>}
        <BubbleTail color="var(--bubble)" />
      </div>
    </section>
  );
}
