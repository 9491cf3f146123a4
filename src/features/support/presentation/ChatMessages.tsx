import { useLayoutEffect, useRef } from 'react';
import { useController } from '~/core/container';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { scrollerOf } from '~/core/utils/scrollerOf';
import type { LiveChatMessage } from '~/domain/entities/LiveChatMessage';
import { Note } from '~/ui/Note';
import type { LiveChat } from '../LiveChat';
import classes from './ChatMessages.module.css';
import { SupportBubble } from './SupportBubble';

/** What was written so far, the latest in view. */
export function ChatMessages({ chat }: { chat: LiveChat }) {
  const { chat: about, messages } = useController(chat);
  const list = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const scroller = scrollerOf(list.current);
    if (!scroller || messages.length === 0) return;
    // It also shrinks, when the keyboard opens or the draft grows.
    const observer = new ResizeObserver(() => scroller.scrollTo({ top: scroller.scrollHeight }));
    observer.observe(scroller);
    return () => observer.disconnect();
  }, [messages]);
  return (
    <div ref={list} className={classes.messages} role="log" aria-label="Sohbet mesajları">
      {about && <Note faint align="center">{`${about.reference} · ${about.topicLabel}`}</Note>}
      {messages.map((message) => (
        <Message key={message.id} message={message} />
      ))}
    </div>
  );
}

function Message({ message: { sender, author, body, at } }: { message: LiveChatMessage }) {
  if (sender === 'system')
    return (
      <Note faint align="center">
        {body}
      </Note>
    );
  return (
    <SupportBubble mine={sender === 'visitor'} meta={at ? `${author} · ${FormatUtils.time(at)}` : author} body={body} />
  );
}
