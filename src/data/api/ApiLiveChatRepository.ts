/*
 * Runs a visitor's support chat over the public endpoints. start gives a token and a first
 * snapshot; poll, send and close then pass that token in a header. Those three use a client of
 * their own, which reads a 404 as the end of the chat, while online and start use the common one.
 */
import { HttpError } from '~/core/network/HttpError';
import { dataObject, isTrue, onlyObject, text } from '~/core/utils/json';
import { LiveChatMessage } from '~/domain/entities/LiveChatMessage';
import { LiveChatNotFound } from '~/domain/entities/LiveChatNotFound';
import { LiveChatSnapshot } from '~/domain/entities/LiveChatSnapshot';
import type { CreateOptions } from '~/domain/repositories/CreateOptions';
import type { LiveChatRepository, NewLiveChat } from '~/domain/repositories/LiveChatRepository';
import { edits, sets } from './acts';
import { creates } from './creates';
import { api, requests } from './requests';

const CHATS = '/public/support-chats';

/**
 * Only a 404 is translated, with the original kept as its cause. Other errors go on as they came,
 * so a lost connection does not look like an ended chat.
 */
const begun = requests((error) => {
  const isGone = error instanceof HttpError && error.status === 404;
  throw isGone ? new LiveChatNotFound('', { cause: error }) : error;
});

const ofChat = (token: string) => ({ headers: { 'X-Support-Chat-Token': token } });

export class ApiLiveChatRepository implements LiveChatRepository {
  /**
   * Anything that isTrue does not accept, a missing field included, counts as offline.
   */
  async online() {
    return isTrue(dataObject(await api.get(`${CHATS}/status`)).online);
  }

  async start({ name, topic, message, email, formMs }: NewLiveChat, { idempotencyKey }: CreateOptions = {}) {
    const chat = {
      name,
      topic,
      message,
      email: email.trim() || null,
      source: 'mobile',
      // Only machines fill this in.
      website: '',
      form_ms: formMs,
    };
    // The fields of edits are spread last and win over those of creates where both set the same
    // one.
    const started = dataObject(await api.post(CHATS, chat, { ...creates(idempotencyKey), ...edits }));
    return { token: text(started.token), snapshot: LiveChatSnapshot.fromJson(started) };
  }

  /**
   * since is the id of the last message the caller has; 0 asks from the beginning.
   */
  async poll(token: string, since: number) {
    return LiveChatSnapshot.fromJson(dataObject(await begun.get(`${CHATS}/current`, { since }, ofChat(token))));
  }

  async send(token: string, body: string) {
    const sent = dataObject(await begun.post(`${CHATS}/current/messages`, { body }, { ...ofChat(token), ...edits }));
    // A reply without a message object is read as an empty message rather than failing, since the
    // text has been sent by then.
    return LiveChatMessage.fromJson(onlyObject(sent.message) ?? {});
  }

  async close(token: string) {
    await begun.post(`${CHATS}/current/close`, undefined, { ...ofChat(token), ...sets });
  }
}
