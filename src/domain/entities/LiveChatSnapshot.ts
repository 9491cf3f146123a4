import { isTrue, type JsonObject, onlyObject, records } from '~/core/utils/json';
import { LiveChatMessage } from './LiveChatMessage';
import { LiveChatState } from './LiveChatState';

/** A chat as it stands, with the messages that were asked for. */
export interface LiveChatSnapshot {
  readonly chat: LiveChatState;
  readonly messages: readonly LiveChatMessage[];
  /** Whether somebody of the support team is there. */
  readonly online: boolean;
}

export const LiveChatSnapshot = {
  fromJson: (json: JsonObject): LiveChatSnapshot => ({
    chat: LiveChatState.fromJson(onlyObject(json.chat) ?? {}),
    messages: records(json.messages, LiveChatMessage.fromJson),
    online: isTrue(json.online),
  }),
};
