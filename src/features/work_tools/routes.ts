import { page } from '~/core/router/page';
import type { Route } from '~/core/router/routes';
import { findEnum } from '~/core/utils/enums';
import { ReplyTemplateKind } from '~/domain/enums/ReplyTemplateKind';

export const routes: readonly Route[] = [
  page(
    '/settings/templates',
    async () => (await import('./presentation/TemplatesScreen')).TemplatesScreen,
    ({ query }) => ({ replyKind: findEnum(ReplyTemplateKind, query.cevap) }),
  ),
  page('/settings/work-prices', async () => (await import('./presentation/WorkPricesScreen')).WorkPricesScreen),
];
