/*
 * Picks a review that awaits a reply, thinks for a while and sends a text of thanks, naming the
 * review's `reply_text` as the place where exactly that text belongs.
 */
import { reviewRepositoryProvider } from '~/data/providers/reviewRepositoryProvider';
import { awaitsReply } from '~/features/reviews/awaitsReply';
import { reviewsProvider } from '~/features/reviews/reviewsProvider';
import type { Errand } from '../Errand';

/** Thanks a customer for what he has written. */
const errand: Errand = {
  path: '/reviews',
  async play(page) {
    const { id } = await page.choose(reviewsProvider, awaitsReply);
    const answer = page.text('Teşekkürler');
    await page.pause(5, 60);
    await page.save(() => page.read(reviewRepositoryProvider).reply(id, answer), {
      table: 'reviews',
      id,
      fields: { reply_text: answer },
    });
  },
};
export default errand;
