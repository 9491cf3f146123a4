import { CreateOnce } from '~/core/data/CreateOnce';
import type { LiveChatRepository, NewLiveChat, StartedLiveChat } from '~/domain/repositories/LiveChatRepository';

/** For the form that begins a chat. What is corrected after a lost reply is said in the chat that has begun. */
export const newLiveChat = (chats: LiveChatRepository): CreateOnce<NewLiveChat, StartedLiveChat> =>
  new CreateOnce({
    create: (form, idempotencyKey) => chats.start(form, { idempotencyKey }),
    update: async ({ token, snapshot }, { message }) => {
      const messages = [...snapshot.messages, await chats.send(token, message)];
      return { token, snapshot: { ...snapshot, messages } };
    },
    changeable: ({ message }) => message,
  });
