/*
 * Provides the user repository, typed as the domain interface over the API class.
 */
import { provider } from '~/core/container';
import { ApiUserRepository } from '~/data/api/ApiUserRepository';
import type { UserRepository } from '~/domain/repositories/UserRepository';

export const userRepositoryProvider = provider((): UserRepository => new ApiUserRepository(), {
  name: 'userRepository',
});
