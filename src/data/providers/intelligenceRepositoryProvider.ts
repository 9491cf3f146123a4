/*
 * Provides the intelligence repository by name, typed as the domain interface and implemented by
 * the API class.
 */
import { provider } from '~/core/container';
import { ApiIntelligenceRepository } from '~/data/api/ApiIntelligenceRepository';
import type { IntelligenceRepository } from '~/domain/repositories/IntelligenceRepository';

export const intelligenceRepositoryProvider = provider((): IntelligenceRepository => new ApiIntelligenceRepository(), {
  name: 'intelligenceRepository',
});
