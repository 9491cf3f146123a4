import { useAppContext } from '~/core/router';
import { MessageError } from '~/core/utils/errors';
import { joined } from '~/core/utils/joined';
import { reviewRepositoryProvider } from '~/data/providers/reviewRepositoryProvider';
import type { BusinessReview } from '~/domain/entities/BusinessReview';
import { useChange } from '~/ui/saving/useChange';
import { showAppSheet } from '~/ui/showAppSheet';
import { showAppSnack } from '~/ui/showAppSnack';
import type { ReviewReport } from '../reportReasons';
import { ReplySheet } from './ReplySheet';
import { ReviewReportSheet } from './ReviewReportSheet';

export type ReviewActions = ReturnType<typeof useReviewActions>;

/** What its author can still rewrite. */
const saidIn = ({ rating, comment }: BusinessReview) => joined([rating && `${rating} yıldız`, comment], ', ');

/** Answers and reports reviews, one at a time in the whole list. */
export function useReviewActions() {
  const context = useAppContext();
  const { saving, change } = useChange();
  const reviews = context.container.read(reviewRepositoryProvider);

  const reply = (review: BusinessReview) => {
    const { id, pendingLabel } = review;
    // An earlier attempt may have arrived, though nobody heard of it: that is no colleague's answer.
    const known = new Set([review.replyText, saidIn(review)]);
    const send = async (text: string) => {
      const now = (await reviews.fetchReviews()).find((other) => other.id === id) ?? review;
      const news = [saidIn(now), now.replyText].find((words) => words && words !== text && !known.has(words));
      if (news) {
        known.add(news);
        const what = news === saidIn(now) ? 'Yorum bu arada değişti' : 'Bu yoruma bu arada başka bir cevap yazıldı';
        throw new MessageError(`${what}: «${news}». Yazdığınızı kontrol edip yeniden gönderin.`);
      }
      known.add(text);
      await reviews.reply(id, text);
    };
    void showAppSheet<string>(context, <ReplySheet review={review} />, async (typed) => {
      const text = typed.trim();
      if (!text) {
        showAppSnack(context, 'Cevap metni boş olamaz.', 'error');
        return true;
      }
      return change(() => send(text), {
        about: 'Yorum cevabı gönderilemedi.',
        done: pendingLabel
          ? 'Cevabınız kaydedildi. Yorum yayına girince cevabınız da görünür.'
          : 'Cevabınız yayınlandı.',
      });
    });
  };

  const report = ({ id }: BusinessReview) => {
    void showAppSheet<ReviewReport>(context, <ReviewReportSheet />, ({ reason, note }) =>
      change(() => reviews.report(id, reason, note), {
        about: 'Şikâyet gönderilemedi.',
        done: 'Şikâyetiniz alındı; Ravelo inceleyecek.',
      }),
    );
  };

  return { busy: saving, reply, report };
}
