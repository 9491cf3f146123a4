import { useLayer } from '~/core/router';
import type { BusinessReview } from '~/domain/entities/BusinessReview';
import { ReplyTemplatePicker } from '~/features/work_tools/presentation/ReplyTemplatePicker';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { useTextController } from '~/ui/form/useTextController';
import { Note } from '~/ui/Note';
import { TextField } from '~/ui/TextField';
import classes from './Reviews.module.css';

/** Its result is the answer as it was typed. */
export function ReplySheet({ review }: { review: BusinessReview }) {
  const { close } = useLayer<string>();
  const text = useTextController();
  return (
    <AppSheetBody title={`${review.customerName || 'Müşteri'} yorumuna cevap`}>
      <div className={classes.sheet}>
        <div>
          <ReplyTemplatePicker kind="reviewReply" controller={text} />
        </div>
        <TextField
          controller={text}
          label="Cevabınız"
          hint="örn. Teşekkür ederiz, yine bekleriz!"
          maxLines={4}
          maxLength={1000}
          counter
          autoCapitalize="sentences"
          dataKey="review-reply-field"
        />
        <Note faint>
          Vitrininizde yorumun altında görünür. Ravelo, yorumu yazan müşteriye e-posta tercihine göre haber verir; ilk
          cevaptan sonraki düzeltmeler yeniden bildirilmez.
        </Note>
        <Button wide onPressed={() => close(text.text)} dataKey="review-reply-send">
          Cevabı Gönder
        </Button>
      </div>
    </AppSheetBody>
  );
}
