import { numberedPage } from '~/core/router/numberedPage';
import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';
import { onlyInteger, onlyObject } from '~/core/utils/json';
import { NEW_QUOTE_PATH, QUOTES_PATH } from './quotePaths';

const quotes = page(QUOTES_PATH, async () => (await import('./presentation/QuotesScreen')).QuotesScreen);

export const routes: readonly Route[] = [
  quotes,
  page(
    NEW_QUOTE_PATH,
    async () => (await import('./presentation/NewQuoteScreen')).NewQuoteScreen,
    ({ query: { isletme = '' }, extra }) => ({
      // Another workshop, or none, is another form.
      key: isletme.trim(),
      businessSlug: isletme.trim() || undefined,
      draftId: onlyInteger(onlyObject(extra)?.draftId),
    }),
  ),
  numberedPage(
    '/m/teklifler/:id',
    async () => (await import('./presentation/QuoteDetailScreen')).QuoteDetailScreen,
    quotes,
  ),
];
