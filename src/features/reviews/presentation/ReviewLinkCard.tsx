import chat from 'icon:chat';
import contentCopy from 'icon:content_copy';
import refresh from 'icon:refresh';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { errorText } from '~/core/utils/errorText';
import { WhatsAppUtils } from '~/core/utils/WhatsAppUtils';
import { reviewRepositoryProvider } from '~/data/providers/reviewRepositoryProvider';
import type { ReviewOpenLink } from '~/domain/entities/ReviewOpenLink';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { copyWithNotice } from '~/ui/copyWithNotice';
import { Note } from '~/ui/Note';
import { openExternalOrCopy } from '~/ui/openExternalOrCopy';
import { Row } from '~/ui/Row';
import { Stack } from '~/ui/Stack';
import { useSave } from '~/ui/saving/useSave';
import { Text } from '~/ui/Text';
import { reviewLinkLimits, reviewLinkPurpose } from '../reviewLinkTexts';
import { reviewOpenLinkProvider } from '../reviewOpenLinkProvider';

/** The link with which anybody can write a review. Nothing while there is none to share. */
export function ReviewLinkCard() {
  const context = useAppContext();
  const { saving, save } = useSave();
  const { value: link } = useWatch(reviewOpenLinkProvider);
  if (!link) return null;

  const send = () =>
    openExternalOrCopy(context, WhatsAppUtils.waUri(link.waText), link.url, 'WhatsApp açılamadı; yorum linki');
  const copy = () => copyWithNotice(context, link.url, 'Link', { notice: 'Link kopyalandı.' });
  const rotate = async () => {
    const agreed = await confirmDestructive(context, {
      title: 'Linki yenile',
      message: 'Yeni link açılır; daha önce gönderdiğiniz link o anda çalışmayı bırakır.',
      label: 'Evet, yenile',
      dataKey: 'review-link-rotate-confirm',
    });
    if (!agreed || !context.mounted) return;
    const { container } = context;
    const reviews = container.read(reviewRepositoryProvider);
    const onAnswer = (current: ReviewOpenLink) => container.answer(reviewOpenLinkProvider, current);
    const renew = () =>
      reviews.rotateOpenLink().catch(async (error) => {
        // The server may have done it all the same, and nobody should be sent a link that is dead.
        const current = await reviews.fetchOpenLink().catch(() => undefined);
        if (current) onAnswer(current);
        throw error;
      });
    void save(renew, {
      changesData: false,
      failed: errorText,
      done: 'Yorum linki yenilendi. Eski link artık çalışmıyor.',
      onSaved: onAnswer,
    });
  };

  return (
    <Card padding={14} dataKey="review-link-card">
      <Stack gap={12}>
        <Text heading weight={700}>
          Yorum linki
        </Text>
        <Text size={14} color={rvTokens.textMuted}>
          {reviewLinkPurpose(link)}
        </Text>
        <Row>
          <Button icon={chat} enabled={!saving} onPressed={() => void send()} dataKey="review-link-whatsapp">
            WhatsApp'tan gönder
          </Button>
          <Button
            variant="outlined"
            icon={contentCopy}
            enabled={!saving}
            onPressed={() => void copy()}
            dataKey="review-link-copy"
          >
            Kopyala
          </Button>
          <Button
            variant="text"
            icon={refresh}
            enabled={!saving}
            onPressed={() => void rotate()}
            dataKey="review-link-rotate"
          >
            Linki yenile
          </Button>
        </Row>
        <Note faint>{reviewLinkLimits(link)}</Note>
      </Stack>
    </Card>
  );
}
