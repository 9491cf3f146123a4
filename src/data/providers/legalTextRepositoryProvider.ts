import { provider } from '~/core/container';
import { LegalTextRepository } from '~/data/api/ApiLegalTextRepository';

export const legalTextRepositoryProvider = provider(() => new LegalTextRepository(), {
  name: 'legalTextRepository',
});
