/*
 * Ties the legal paths to their screens, each imported only when its page asks for it. The reader
 * gets its key from the path and its title from the `baslik` query parameter.
 */
import type { Route } from '~/core/router/routes';
import { page } from '~/ui/router/page';

export const routes: readonly Route[] = [
  { ...page('/legal', async () => (await import('./presentation/LegalGateScreen')).LegalGateScreen), entrance: true },
  page('/kvkk', async () => (await import('./presentation/KvkkScreen')).KvkkScreen),
  page('/legal-docs', async () => (await import('./presentation/LegalDocumentsScreen')).LegalDocumentsScreen),
  page(
    '/legal-docs/:key',
    async () => (await import('./presentation/LegalDocumentReaderScreen')).LegalDocumentReaderScreen,
    ({ params, query }) => ({ documentKey: params.key, title: query.baslik }),
  ),
];
