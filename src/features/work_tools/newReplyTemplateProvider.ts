/*
 * Saves a reply template for the member and returns it as it was sent. Beside the saving stands a
 * search among the templates of the same kind, first in what the container holds and otherwise in
 * a loaded list, that tells whether the sent one is already there.
 */
import { seekAmong } from '~/core/data/lookFirst';
import { workToolsRepositoryProvider } from '~/data/providers/workToolsRepositoryProvider';
import type { ReplyTemplate, ReplyTemplateExample } from '~/domain/entities/ReplyTemplate';
import { memberWish } from '~/features/providers/memberWish';
import { replyTemplatesProvider } from '~/features/providers/workTools';

/** Typed, or taken over from the examples. */
export const newReplyTemplateProvider = memberWish(
  'newReplyTemplate',
  workToolsRepositoryProvider,
  async (tools, template: ReplyTemplateExample): Promise<ReplyTemplateExample> => {
    await tools.saveReplyTemplate(template);
    return template;
  },
  (tools, container) =>
    seekAmong<ReplyTemplateExample, ReplyTemplate>({
      // Gives undefined while the list of this kind has no value yet.
      known: ({ kind }) => container.read(replyTemplatesProvider(kind)).value?.templates,
      load: async ({ kind }) => (await tools.replyTemplates(kind)).templates,
      // Only the sent text is trimmed: " Bakım " matches a listed "Bakım".
      isOf: ({ title, body }, sent) => title === sent.title.trim() && body === sent.body.trim(),
    }),
);
