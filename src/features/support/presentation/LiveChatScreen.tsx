import { useEffect, useState } from 'react';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { useIsCovered } from '~/core/router/useIsCovered';
import { AppBar } from '~/ui/AppBar';
import { Scaffold } from '~/ui/Scaffold';
import { LiveChat } from '../LiveChat';
import { liveChatTokenProvider } from '../liveChatTokenProvider';
import { ChatBar } from './ChatBar';
import { ChatMessages } from './ChatMessages';
import { ChatStartForm } from './ChatStartForm';
import { ChatStatusBanner } from './ChatStatusBanner';

/** A talk with the support team. Whoever leaves the page finds it again as it was. */
export function LiveChatScreen() {
  const context = useAppContext();
  const hasLeft = useIsCovered() === undefined;
  const [chat, setChat] = useState<LiveChat>();
  useEffect(() => {
    const opened = new LiveChat(context);
    setChat(opened);
    return () => opened.dispose();
  }, [context]);
  useEffect(() => {
    if (!hasLeft) void chat?.poll();
  }, [chat, hasLeft]);
  return chat && <LiveChatPage chat={chat} />;
}

function LiveChatPage({ chat }: { chat: LiveChat }) {
  const hasBegun = useWatch(liveChatTokenProvider, (token) => token !== undefined);
  return (
    <Scaffold
      appBar={
        <>
          <AppBar title="Canlı destek" />
          <ChatStatusBanner chat={chat} />
        </>
      }
      contentWidth={640}
      bottomBar={hasBegun && <ChatBar chat={chat} />}
    >
      {hasBegun ? <ChatMessages chat={chat} /> : <ChatStartForm chat={chat} />}
    </Scaffold>
  );
}
