/*
 * Provides the glance repository under its name, with the API class behind the domain interface.
 */
import { provider } from '~/core/container';
import { ApiGlanceRepository } from '~/data/api/ApiGlanceRepository';
import type { GlanceRepository } from '~/domain/repositories/GlanceRepository';

export const glanceRepositoryProvider = provider((): GlanceRepository => new ApiGlanceRepository(), {
  name: 'glanceRepository',
});
