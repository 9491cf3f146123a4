/*
 * Provides the legal repository, with the API class constructed here and the interface given out.
 */
import { provider } from '~/core/container';
import { ApiLegalRepository } from '~/data/api/ApiLegalRepository';
import type { LegalRepository } from '~/domain/repositories/LegalRepository';

export const legalRepositoryProvider = provider((): LegalRepository => new ApiLegalRepository(), {
  name: 'legalRepository',
});
