/*
 * Provides the quote repository; its type is the domain interface, its instance the API class.
 */
import { provider } from '~/core/container';
import { ApiQuoteRepository } from '~/data/api/ApiQuoteRepository';
import type { QuoteRepository } from '~/domain/repositories/QuoteRepository';

export const quoteRepositoryProvider = provider((): QuoteRepository => new ApiQuoteRepository(), {
  name: 'quoteRepository',
});
