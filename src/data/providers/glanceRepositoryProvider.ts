import { provider } from '~/core/container';
import { ApiGlanceRepository, type GlanceRepository } from '~/data/api/ApiGlanceRepository';

export const glanceRepositoryProvider = provider((): GlanceRepository => new ApiGlanceRepository(), {
  name: 'glanceRepository',
});
