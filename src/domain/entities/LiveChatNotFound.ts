/** The server no longer knows the chat: it has expired, or was deleted. */
export class LiveChatNotFound extends Error {
  override name = 'LiveChatNotFound';
}
