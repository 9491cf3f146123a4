import type { Row } from '../Row.ts';

export interface ChatMessageRow {
  readonly id: number;
  readonly sender: 'visitor' | 'support' | 'system';
  readonly author: string;
  readonly body: string;
  readonly at: string;
}

export type SupportChatRow = Row & {
  readonly token: string;
  readonly name: string;
  readonly topic: string;
  readonly email: string | null;
  status: 'open' | 'closed';
  readonly messages: ChatMessageRow[];
};

/** Whether the support team is at work, and with whom it talks. */
export const supportChats = () => ({ supportOnline: true, supportChats: [] as SupportChatRow[] });
