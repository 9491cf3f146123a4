import { provider } from '~/core/container';
import { ApiLegalRepository, type LegalRepository } from '~/data/api/ApiLegalRepository';

export const legalRepositoryProvider = provider((): LegalRepository => new ApiLegalRepository(), {
  name: 'legalRepository',
});
