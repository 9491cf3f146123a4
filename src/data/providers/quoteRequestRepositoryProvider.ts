/*
 * Provides the quote request repository, bound apart from the quote repository and typed as its
 * own domain interface.
 */
import { provider } from '~/core/container';
import { ApiQuoteRequestRepository } from '~/data/api/ApiQuoteRequestRepository';
import type { QuoteRequestRepository } from '~/domain/repositories/QuoteRequestRepository';

export const quoteRequestRepositoryProvider = provider((): QuoteRequestRepository => new ApiQuoteRequestRepository(), {
  name: 'quoteRequestRepository',
});
