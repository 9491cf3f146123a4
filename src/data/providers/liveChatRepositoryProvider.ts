/*
 * Provides the live chat repository, typed by the domain interface rather than by the API class
 * used.
 */
import { provider } from '~/core/container';
import { ApiLiveChatRepository } from '~/data/api/ApiLiveChatRepository';
import type { LiveChatRepository } from '~/domain/repositories/LiveChatRepository';

export const liveChatRepositoryProvider = provider((): LiveChatRepository => new ApiLiveChatRepository(), {
  name: 'liveChatRepository',
});
