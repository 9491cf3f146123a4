import { filledText, type JsonObject, moment, onlyInteger, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

export interface LiveChatMessage {
  readonly id: number;
  /** "visitor" is the member, "system" the chat itself, and everybody else the support team. */
  readonly sender: string;
  readonly author: string;
  readonly body: string;
  readonly at?: Moment;
}

export const LiveChatMessage = {
  fromJson: (json: JsonObject): LiveChatMessage => ({
    id: onlyInteger(json.id) ?? 0,
    sender: filledText(json.sender) ?? 'system',
    author: text(json.author),
    body: text(json.body),
    at: moment(json.at),
  }),
};
