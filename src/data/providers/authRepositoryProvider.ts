/*
 * Provides the API-backed auth repository, typed as the domain interface that its users depend on.
 */
import { provider } from '~/core/container';
import { ApiAuthRepository } from '~/data/api/ApiAuthRepository';
import type { AuthRepository } from '~/domain/repositories/AuthRepository';

export const authRepositoryProvider = provider((): AuthRepository => new ApiAuthRepository(), {
  name: 'authRepository',
});
