/*
 * Provides the session repository, with the domain interface outside and the API class inside.
 */
import { provider } from '~/core/container';
import { ApiSessionRepository } from '~/data/api/ApiSessionRepository';
import type { SessionRepository } from '~/domain/repositories/SessionRepository';

export const sessionRepositoryProvider = provider((): SessionRepository => new ApiSessionRepository(), {
  name: 'sessionRepository',
});
