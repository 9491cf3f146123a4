import { useChange } from '~/core/data/useChange';
import { useAppContext } from '~/core/router';
import { MessageError } from '~/core/utils/errors';
import { showAppSheet } from '~/core/widgets/showAppSheet';
import { showAppSnack } from '~/core/widgets/showAppSnack';
import { reviewRepositoryProvider } from '~/data/providers/reviewRepositoryProvider';
import type { BusinessReview } from '~/domain/entities/BusinessReview';
import type { ReviewReport } from '../reportReasons';
import { unsentReviewWordsProvider } from '../unsentReviewWordsProvider';
import { ReplySheet } from './ReplySheet';
import { ReviewReportSheet } from './ReviewReportSheet';

export type ReviewActions = ReturnType<typeof useReviewActions>;

/** Answers and reports reviews, one at a time in the whole list. */
export function useReviewActions() {
  const context = useAppContext();
  const { saving, change } = useChange();
  const unsent = context.container.read(unsentReviewWordsProvider);

  const reply = async (review: BusinessReview) => {
    const { id, pendingLabel } = review;
    const typed = await showAppSheet<string>(context, <ReplySheet review={review} initial={unsent.replies.get(id)} />);
    if (typed === undefined || !context.mounted) return;
    const text = typed.trim();
    if (!text) {
      showAppSnack(context, 'Cevap metni boş olamaz.', 'error');
      return;
    }
    unsent.replies.set(id, text);
    const reviews = context.container.read(reviewRepositoryProvider);
    const send = async () => {
      const now = (await reviews.fetchReviews()).find((other) => other.id === id);
      if (now?.replyText && now.replyText !== text) {
        throw new MessageError('Bu yoruma bu arada başka bir cevap yazıldı.');
      }
      await reviews.reply(id, text);
      unsent.replies.delete(id);
    };
    change(send, {
      about: 'Yorum cevabı gönderilemedi.',
      done: pendingLabel ? 'Cevabınız kaydedildi. Yorum yayına girince cevabınız da görünür.' : 'Cevabınız yayınlandı.',
    });
  };

  const report = async ({ id }: BusinessReview) => {
    const written = await showAppSheet<ReviewReport>(context, <ReviewReportSheet initial={unsent.reports.get(id)} />);
    if (!written || !context.mounted) return;
    unsent.reports.set(id, written);
    const reviews = context.container.read(reviewRepositoryProvider);
    const send = async () => {
      await reviews.report(id, written.reason, written.note);
      unsent.reports.delete(id);
    };
    change(send, {
      about: 'Şikâyet gönderilemedi.',
      done: 'Şikâyetiniz alındı; Ravelo inceleyecek.',
    });
  };

  return { busy: saving, reply, report };
}
