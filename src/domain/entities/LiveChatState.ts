import { filledText, isTrue, type JsonObject, text } from '~/core/utils/json';

/** What is known of a chat with the support team, besides its messages. */
export interface LiveChatState {
  readonly reference: string;
  /** "open"; every other status is an end. */
  readonly status: string;
  readonly topicLabel: string;
  readonly emailSet: boolean;
}

export const LiveChatState = {
  fromJson: (json: JsonObject): LiveChatState => ({
    reference: text(json.reference),
    status: filledText(json.status) ?? 'open',
    topicLabel: text(json.topic_label),
    emailSet: isTrue(json.email_set),
  }),

  isOpen: ({ status }: LiveChatState): boolean => status === 'open',
};
