import { type FutureProvider, family, futureProvider } from '~/core/container';
import { workToolsRepositoryProvider } from '~/data/providers/workToolsRepositoryProvider';
import type { ReplyTemplateKind } from '~/domain/enums/ReplyTemplateKind';
import type { WorkToolsRepository } from '~/domain/repositories/WorkToolsRepository';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';

/** Changes on its own pages only. They invalidate it, so that no other write has it load anew. */
function workTool<T>(name: string, load: (tools: WorkToolsRepository) => Promise<T>): FutureProvider<T> {
  return futureProvider(
    (ref) => {
      ref.watch(currentBusinessProvider, (business) => business?.id);
      return load(ref.watch(workToolsRepositoryProvider));
    },
    { name },
  );
}

export const orderTemplatesProvider = workTool('orderTemplates', (tools) => tools.orderTemplates());

export const replyTemplatesProvider = family((kind: ReplyTemplateKind) =>
  workTool('replyTemplates', (tools) => tools.replyTemplates(kind)),
);

export const workPriceListProvider = workTool('workPriceList', (tools) => tools.priceList());
