/*
 * Provides the card repository as its domain interface, with the API class behind it.
 */
import { provider } from '~/core/container';
import { ApiCardRepository } from '~/data/api/ApiCardRepository';
import type { CardRepository } from '~/domain/repositories/CardRepository';

export const cardRepositoryProvider = provider((): CardRepository => new ApiCardRepository(), {
  name: 'cardRepository',
});
