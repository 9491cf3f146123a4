/*
 * Loads the templates and the price list. Writes elsewhere do not reload them, so a page that
 * changes one must invalidate its provider.
 */
import { family } from '~/core/container';
import { workToolsRepositoryProvider } from '~/data/providers/workToolsRepositoryProvider';
import type { ReplyTemplateKind } from '~/domain/enums/ReplyTemplateKind';
import { ownPagesData } from './serverData';

export const orderTemplatesProvider = ownPagesData('orderTemplates', workToolsRepositoryProvider, (tools) =>
  tools.orderTemplates(),
);

/**
 * Each kind has its own provider, to be invalidated on its own.
 */
export const replyTemplatesProvider = family((kind: ReplyTemplateKind) =>
  ownPagesData('replyTemplates', workToolsRepositoryProvider, (tools) => tools.replyTemplates(kind)),
);

export const workPriceListProvider = ownPagesData('workPriceList', workToolsRepositoryProvider, (tools) =>
  tools.priceList(),
);
