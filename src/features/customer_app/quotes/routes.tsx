import { numberedPage } from '~/core/router/numberedPage';
import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';
import { NotFoundScreen } from '~/shared/widgets/NotFoundScreen';
import { NEW_QUOTE_PATH, QUOTES_PATH } from './quotePaths';

const quotes = page(QUOTES_PATH, async () => (await import('./presentation/QuotesScreen')).QuotesScreen);

export const routes: readonly Route[] = [
  quotes,
  // Its form is still to come; until then it must not pass for a request's own page.
  { path: NEW_QUOTE_PATH, build: () => <NotFoundScreen path={NEW_QUOTE_PATH} /> },
  numberedPage(
    '/m/teklifler/:id',
    async () => (await import('./presentation/QuoteDetailScreen')).QuoteDetailScreen,
    quotes,
  ),
];
