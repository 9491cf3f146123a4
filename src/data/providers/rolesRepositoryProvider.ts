/*
 * Provides the roles repository; the factory binds the domain interface to the API class.
 */
import { provider } from '~/core/container';
import { ApiRolesRepository } from '~/data/api/ApiRolesRepository';
import type { RolesRepository } from '~/domain/repositories/RolesRepository';

export const rolesRepositoryProvider = provider((): RolesRepository => new ApiRolesRepository(), {
  name: 'rolesRepository',
});
