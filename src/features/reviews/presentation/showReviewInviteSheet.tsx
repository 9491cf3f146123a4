import chat from 'icon:chat';
import contentCopy from 'icon:content_copy';
import { AppSettings } from '~/core/constants/AppSettings';
import { type AppContext, useLayer } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { WhatsAppUtils } from '~/core/utils/WhatsAppUtils';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { copyWithNotice } from '~/ui/copyWithNotice';
import { openExternalOrCopy } from '~/ui/openExternalOrCopy';
import { showAppSheet } from '~/ui/showAppSheet';
import { Text } from '~/ui/Text';
import { ASKING_RULE } from '../reviewLinkTexts';
import classes from './showReviewInviteSheet.module.css';

type Way = 'whatsapp' | 'copy';

/** Lets the user send a customer the page on which to write a review, and does so once the sheet is closed. */
export async function showReviewInviteSheet(
  context: AppContext,
  businessName: string,
  publicPath: string,
  { emailStatus }: { emailStatus?: string } = {},
): Promise<void> {
  const link = AppSettings.webSite + publicPath;
  const way = await showAppSheet<Way>(context, <ReviewInvite link={link} emailStatus={emailStatus} />);
  if (way === 'whatsapp') {
    const message = `Merhaba! ${businessName} hizmetimizi değerlendirir misiniz? ${link}`;
    await openExternalOrCopy(context, WhatsAppUtils.waUri(message), link, 'WhatsApp açılamadı; davet linki');
  }
  if (way === 'copy') await copyWithNotice(context, link, 'Davet linki', { notice: 'Davet linki panoya kopyalandı.' });
}

function ReviewInvite({ link, emailStatus }: { link: string; emailStatus?: string }) {
  const { close } = useLayer<Way>();
  return (
    <AppSheetBody title="Yorum Davet Linki">
      <div className={classes.content}>
        <Text color={rvTokens.textMuted}>
          Bu linki müşterinize gönderin; yıldız ve yorumunu müşteri sitesinden yazar; yorum gönderilince hemen
          yayınlanır.
        </Text>
        <Text color={rvTokens.textMuted} weight={600} dataKey="review-ask-rule">
          {ASKING_RULE}
        </Text>
        {emailStatus && (
          <Text weight={700} dataKey="review-invite-email-status">
            {emailStatus}
          </Text>
        )}
        <p className={classes.link}>{link}</p>
        <Button wide icon={chat} onPressed={() => close('whatsapp')} dataKey="review-invite-whatsapp">
          WhatsApp ile Paylaş
        </Button>
        <Button wide variant="outlined" icon={contentCopy} onPressed={() => close('copy')} dataKey="review-invite-copy">
          Linki Kopyala
        </Button>
      </div>
    </AppSheetBody>
  );
}
