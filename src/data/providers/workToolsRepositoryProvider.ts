/*
 * Provides the work tools repository under a name; users get the interface, not the API class.
 */
import { provider } from '~/core/container';
import { ApiWorkToolsRepository } from '~/data/api/ApiWorkToolsRepository';
import type { WorkToolsRepository } from '~/domain/repositories/WorkToolsRepository';

export const workToolsRepositoryProvider = provider((): WorkToolsRepository => new ApiWorkToolsRepository(), {
  name: 'workToolsRepository',
});
