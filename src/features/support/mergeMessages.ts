import type { LiveChatMessage } from '~/domain/entities/LiveChatMessage';

/** Every message once, in the order of their ids. Of two with the same id, the one that came later counts. */
export function mergeMessages(
  held: readonly LiveChatMessage[],
  incoming: readonly LiveChatMessage[],
): readonly LiveChatMessage[] {
  if (incoming.length === 0) return held;
  const byId = new Map([...held, ...incoming].map((message) => [message.id, message]));
  return [...byId.values()].sort((a, b) => a.id - b.id);
}
