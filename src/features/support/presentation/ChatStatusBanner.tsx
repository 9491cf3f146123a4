import { useController } from '~/core/container';
import { type LiveChat, LiveChatView } from '../LiveChat';
import classes from './ChatStatusBanner.module.css';

const OFFLINE = 'Şu an çevrimiçi değiliz; mesajınızı bırakın, en kısa sürede yanıtlayacağız.';

function textOf({ online, chat }: LiveChatView): string {
  if (online === undefined) return 'Bağlantı kuruluyor…';
  if (online) return 'Çevrimiçiyiz; mesajınızı yazın, bu ekrandan yanıtlıyoruz.';
  return chat?.emailSet ? `${OFFLINE} E-posta adresinizi verdiyseniz yanıtı e-postayla da gönderebiliriz.` : OFFLINE;
}

/** Whether there is somebody to answer. */
export function ChatStatusBanner({ chat }: { chat: LiveChat }) {
  const view = useController(chat);
  if (LiveChatView.isClosed(view)) return null;
  return (
    <p className={view.online ? classes.online : classes.banner} role="status" data-key="live-chat-status">
      {textOf(view)}
    </p>
  );
}
