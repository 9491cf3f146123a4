import { family } from '~/core/container';
import { quoteRepositoryProvider } from '~/data/providers/quoteRepositoryProvider';
import type { ReachQuery } from '~/domain/repositories/QuoteRepository';
import { customerData, customerDataOr, customerRecord } from '../session/customerData';

/** None while nobody is signed in, and where there is no such service. */
export const quotesProvider = customerDataOr(
  'quotes',
  quoteRepositoryProvider,
  (quotes, token) => quotes.list(token),
  undefined,
);

export const quoteDetailProvider = customerRecord('quoteDetail', quoteRepositoryProvider, (quotes, token, id) =>
  quotes.detail(token, id),
);

/** A request for its form, which begins with what the server has now. */
export const quoteDraftProvider = customerRecord('quoteDraft', quoteRepositoryProvider, (quotes, token, id) =>
  quotes.detail(token, id),
);

export const quoteReachProvider = family((query: ReachQuery) =>
  customerData('quoteReach', quoteRepositoryProvider, (quotes, token) => quotes.reach(token, query)),
);
