import { useController } from '~/core/container';
import { useAppContext } from '~/core/router';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { Button } from '~/ui/Button';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { useEntry } from '~/ui/form/useEntry';
import { RvBottomBar } from '~/ui/RvBottomBar';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import { type LiveChat, LiveChatView } from '../LiveChat';
import classes from './ChatBar.module.css';
import { useChatSend } from './useChatSend';

const HINT = 'Mesajınızı yazın';

/** Where the next message is written; after the end of a chat, the way to another one. */
export function ChatBar({ chat }: { chat: LiveChat }) {
  const isClosed = LiveChatView.isClosed(useController(chat));
  return (
    <RvBottomBar maxHeightFraction={0.5}>
      <div className={classes.bar}>{isClosed ? <NextChat chat={chat} /> : <Composer chat={chat} />}</div>
    </RvBottomBar>
  );
}

function NextChat({ chat }: { chat: LiveChat }) {
  const { draft } = chat;
  // What somebody was typing as it was closed begins the next chat: it stays an entry of the page, without its field.
  useEntry({ memory: draft, name: HINT, read: () => draft.text, put: (text) => draft.enter(text) });
  return (
    <>
      <Text align="center">Bu sohbet kapandı.</Text>
      <Button wide onPressed={() => chat.reset()} dataKey="live-chat-new">
        Yeni sohbet başlat
      </Button>
    </>
  );
}

function Composer({ chat }: { chat: LiveChat }) {
  const context = useAppContext();
  const { busy, chatError } = useController(chat);
  const send = useChatSend(chat);
  const end = async () => {
    const isSure = await confirmDestructive(context, {
      title: 'Sohbet bitsin mi?',
      message: 'Sohbeti bitirince bu sohbete yazamazsınız; yeni bir sohbet başlatabilirsiniz.',
      label: 'Evet, bitir',
    });
    if (isSure) await chat.end();
  };
  return (
    <>
      <div className={classes.draft}>
        <TextField
          controller={chat.draft}
          hint={HINT}
          autoCapitalize="sentences"
          maxLines={4}
          maxLength={1_000}
          dataKey="live-chat-draft"
        />
        <Button enabled={!busy} onPressed={() => send(() => chat.send())} dataKey="live-chat-send">
          Gönder
        </Button>
      </div>
      <ErrorLine text={chatError} />
      <div className={classes.end}>
        <Button variant="text" onPressed={() => void end()} dataKey="live-chat-end">
          Sohbeti bitir
        </Button>
      </div>
    </>
  );
}
