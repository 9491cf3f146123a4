import { type FutureProvider, family, futureProvider } from '~/core/container';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { quoteRequestRepositoryProvider } from '~/data/providers/quoteRequestRepositoryProvider';
import type { QuoteRequestPage } from '~/domain/entities/quote_center/QuoteRequestPage';
import type { QuoteTab } from '~/domain/enums/QuoteTab';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { ownRecord, workshopData } from '~/features/providers/serverData';
import { QuoteAccess } from './QuoteAccess';

/** The first page of a tab. */
export const quoteRequestsProvider: (tab: QuoteTab) => FutureProvider<QuoteRequestPage> = family((tab) =>
  workshopData('quoteRequests', quoteRequestRepositoryProvider, (quotes) => quotes.list({ tab }), { items: [] }),
);

export const quoteRequestDetailProvider = ownRecord(
  'quoteRequestDetail',
  quoteRequestRepositoryProvider,
  (quotes, id) => quotes.detail(id),
);

/** How many requests are new. */
export const quoteNewCountProvider = futureProvider(
  (ref) => {
    ref.watch(dataVersionProvider);
    const mayView = QuoteAccess.canView(ref.watch(currentUserProvider), ref.watch(currentBusinessProvider));
    return mayView ? ref.watch(quoteRequestRepositoryProvider).newCount() : 0;
  },
  { name: 'quoteNewCount' },
);

export const quoteCustomerBlocksProvider = workshopData(
  'quoteCustomerBlocks',
  quoteRequestRepositoryProvider,
  (quotes) => quotes.customerBlocks(),
  [],
);
