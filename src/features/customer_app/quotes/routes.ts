/*
 * Maps the paths of the quote pages to their screens, each imported only when its page asks for
 * it. The form's page also turns the query into props.
 */
import type { Route } from '~/core/router/routes';
import { parseInteger } from '~/core/utils/json';
import { numberedPage } from '~/ui/router/numberedPage';
import { page } from '~/ui/router/page';
import { AWAITED } from './continueQuoteDraft';
import { NEW_QUOTE_PATH, QUOTES_PATH } from './quotePaths';

/**
 * Has a name because the detail page below is given it as well as the list of routes.
 */
const quotes = page(QUOTES_PATH, async () => (await import('./presentation/QuotesScreen')).QuotesScreen);

export const routes: readonly Route[] = [
  quotes,
  page(
    NEW_QUOTE_PATH,
    async () => (await import('./presentation/NewQuoteScreen')).NewQuoteScreen,
    ({ query: { isletme = '', taslak = '' }, extra }) => ({
      // Another workshop, another draft, or none of them, is another form.
      key: `${isletme.trim()}?${taslak}`,
      businessSlug: isletme.trim() || undefined,
      draftId: parseInteger(taslak),
      isAwaited: extra === AWAITED,
    }),
  ),
  numberedPage(
    '/m/teklifler/:id',
    async () => (await import('./presentation/QuoteDetailScreen')).QuoteDetailScreen,
    quotes,
  ),
];
