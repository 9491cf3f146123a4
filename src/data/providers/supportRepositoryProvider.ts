/*
 * Provides the support repository, which users know by its interface and the factory by its API
 * class.
 */
import { provider } from '~/core/container';
import { ApiSupportRepository } from '~/data/api/ApiSupportRepository';
import type { SupportRepository } from '~/domain/repositories/SupportRepository';

export const supportRepositoryProvider = provider((): SupportRepository => new ApiSupportRepository(), {
  name: 'supportRepository',
});
