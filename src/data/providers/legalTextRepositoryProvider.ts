/*
 * Provides the legal text repository, bound separately from the legal repository to an API class
 * of its own.
 */
import { provider } from '~/core/container';
import { ApiLegalTextRepository } from '~/data/api/ApiLegalTextRepository';
import type { LegalTextRepository } from '~/domain/repositories/LegalTextRepository';

export const legalTextRepositoryProvider = provider((): LegalTextRepository => new ApiLegalTextRepository(), {
  name: 'legalTextRepository',
});
