import type { LiveChatMessage } from '~/domain/entities/LiveChatMessage';
import type { LiveChatSnapshot } from '~/domain/entities/LiveChatSnapshot';
import type { CreateOptions } from './CreateOptions';

export interface NewLiveChat {
  readonly name: string;
  /** "problem", "question" or "idea". */
  readonly topic: string;
  readonly message: string;
  readonly email: string;
  /** How long the form was open, in milliseconds: nobody fills it in at once. */
  readonly formMs: number;
}

export interface StartedLiveChat {
  readonly token: string;
  readonly snapshot: LiveChatSnapshot;
}

/** A chat with the support team. Once it has begun, its token names it, and a `LiveChatNotFound` is its end. */
export interface LiveChatRepository {
  /** Whether somebody of the support team is there. */
  online(): Promise<boolean>;
  start(chat: NewLiveChat, options?: CreateOptions): Promise<StartedLiveChat>;
  /** The messages after the one with the id `since`. */
  poll(token: string, since: number): Promise<LiveChatSnapshot>;
  send(token: string, text: string): Promise<LiveChatMessage>;
  close(token: string): Promise<void>;
}
