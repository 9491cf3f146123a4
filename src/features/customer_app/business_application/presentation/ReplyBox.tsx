import { useController } from '~/core/container';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { Button } from '~/ui/Button';
import { TextField } from '~/ui/TextField';
import type { ApplicationDraft } from '../ApplicationDraft';
import classes from './ApplicationStatusView.module.css';
import { PhotoField } from './PhotoField';

/** What the review team wants to know, and the answer to it. */
export function ReplyBox({
  question = 'Eksik bilgiyi tamamla.',
  draft,
}: {
  question?: string;
  draft: ApplicationDraft;
}) {
  const { busy, replyFile, fieldErrors } = useController(draft);
  return (
    <div className={classes.reply}>
      <p>{question}</p>
      <TextField
        controller={draft.reply}
        label="Cevabın"
        autoCapitalize="sentences"
        minLines={2}
        maxLines={5}
        dataKey="application-reply"
      />
      <PhotoField
        title="Belge ya da fotoğraf (isteğe bağlı)"
        path={replyFile}
        onChanged={(path) => draft.choose({ replyFile: path }, 'reply')}
      />
      <ErrorLine text={fieldErrors.reply} />
      <Button busy={busy} onPressed={() => void draft.sendReply()}>
        Gönder
      </Button>
    </div>
  );
}
