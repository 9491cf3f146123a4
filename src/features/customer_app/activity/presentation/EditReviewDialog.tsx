import starOutline from 'icon:star';
import star from 'icon:star-fill';
import { useState } from 'react';
import { useLayer } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import type { MyReview } from '~/domain/entities/MyReview';
import { STARS } from '~/shared/widgets/RatingStars';
import { ConfirmDialog } from '~/ui/ConfirmDialog';
import { useTextController } from '~/ui/form/useTextController';
import { IconButton } from '~/ui/IconButton';
import { Row } from '~/ui/Row';
import { Stack } from '~/ui/Stack';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import { useActivity } from '../useActivity';

/** Changes the stars and the words of a review. It stays open until the server has answered. */
export function EditReviewDialog({ review }: { review: MyReview }) {
  const { close } = useLayer();
  const { acting, act } = useActivity();
  const [rating, setRating] = useState(review.rating ?? 5);
  const [error, setError] = useState<string>();
  const comment = useTextController(review.comment);

  const save = () => {
    setError(undefined);
    const words = comment.text.trim() || undefined;
    void act(async (activity, token) => ({ message: await activity.updateReview(token, review, rating, words) }), {
      onSaved: () => close(),
      onFailed: setError,
    });
  };
  return (
    <ConfirmDialog title="Yorumu düzenle" confirmLabel="Kaydet" busy={acting} onConfirmed={save}>
      <Stack gap={12}>
        <Row justify="center" gap={0}>
          {STARS.map((place) => (
            <IconButton
              key={place}
              icon={place <= rating ? star : starOutline}
              color={SignalColor.amber}
              tooltip={`${place} yıldız`}
              onPressed={() => setRating(place)}
            />
          ))}
        </Row>
        <TextField controller={comment} label="Yorumun" maxLines={4} maxLength={1000} autoCapitalize="sentences" />
        {error && <Text color={rvTokens.dangerText}>{error}</Text>}
      </Stack>
    </ConfirmDialog>
  );
}
