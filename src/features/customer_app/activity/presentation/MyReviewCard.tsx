import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import type { MyReview } from '~/domain/entities/MyReview';
import { RatingStars } from '~/shared/widgets/RatingStars';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { Note } from '~/ui/Note';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import { useActivity } from '../useActivity';
import classes from './activity.module.css';
import { EditReviewDialog } from './EditReviewDialog';

const STATES = new Map([
  ['published', 'Yayında'],
  ['invited', 'Davet edildin, henüz yazmadın'],
  ['hidden', 'Gizlendi'],
]);

export function MyReviewCard({ review }: { review: MyReview }) {
  const { id, state, rating, comment, hiddenReason, replyText, editable, withdrawable } = review;
  const context = useAppContext();
  const { acting, act } = useActivity();

  const remove = async () => {
    const isSure = await confirmDestructive(context, {
      title: 'Yorumun yayından kalkar ve içeriği silinir. Bu geri alınamaz.',
      message: '',
      label: 'Kaldır',
    });
    if (!isSure || !context.mounted) return;
    await act(async (activity, token) => ({ message: await activity.deleteReview(token, id) }));
  };
  return (
    <Card padding={16} dataKey={`my-review-${id}`}>
      <Stack gap={4}>
        <Text weight={700}>{review.businessName ?? 'İşletme'}</Text>
        <Note>{STATES.get(state) ?? 'Davetin süresi doldu'}</Note>
        {rating !== undefined && <RatingStars rating={rating} color={SignalColor.amber} size={18} />}
        {comment && <p>{comment}</p>}
        {hiddenReason && <Text color={rvTokens.dangerText}>Gizlenme sebebi: {hiddenReason}</Text>}
        {replyText && <Text color={rvTokens.textSecondary}>İşletmenin cevabı: {replyText}</Text>}
        {state === 'invited' && <Note>Yorumu, servisin gönderdiği davet bağlantısından yazabilirsin.</Note>}
        <div className={classes.actions}>
          {editable && (
            <Button
              variant="text"
              enabled={!acting}
              onPressed={() => void context.router.show(<EditReviewDialog review={review} />)}
            >
              Düzenle
            </Button>
          )}
          {withdrawable && (
            <Button variant="text" enabled={!acting} onPressed={() => void remove()}>
              Kaldır
            </Button>
          )}
        </div>
      </Stack>
    </Card>
  );
}
