/*
 * Saves a reply template for reviews, for members with the right to it.
 */
import { workToolsRepositoryProvider } from '~/data/providers/workToolsRepositoryProvider';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { replyTemplatesProvider } from '~/features/providers/workTools';
import type { Errand } from '../Errand';
import { GaveUp } from '../Page';

const errand: Errand = {
  path: '/settings/templates',
  async play(page) {
    if (!RolePermissions.canRequestTradeChange(page.read(currentUserProvider)?.access)) throw new GaveUp();
    await page.load(replyTemplatesProvider('reviewReply'));
    // One object serves both the request and the expected row, so title and body must have the
    // same names in both. Typed outside the closure, the words stay the same if it runs again.
    const words = { title: page.text('Teşekkür'), body: page.text('Sağ olun') };
    await page.save(() => page.read(workToolsRepositoryProvider).saveReplyTemplate({ kind: 'reviewReply', ...words }), {
      table: 'replyTemplates',
      fields: words,
    });
  },
};
export default errand;
