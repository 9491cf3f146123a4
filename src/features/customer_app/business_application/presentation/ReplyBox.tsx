/*
 * Shows the review team's question with a text answer and an optional attachment. Text, file, busy
 * state and error all live in the reply, which also does the sending.
 */
import { useController } from '~/core/container';
import { useKeptForm } from '~/features/kept/useKeptForm';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { Button } from '~/ui/Button';
import { TextField } from '~/ui/TextField';
import type { ApplicationReply } from '../ApplicationReply';
import classes from './ApplicationStatusView.module.css';
import { PhotoField } from './PhotoField';

/** What the review team wants to know, and the answer to it. */
export function ReplyBox({
  question = 'Eksik bilgiyi tamamla.',
  reply,
}: {
  /**
   * The default replaces undefined only; any given text is shown as it is.
   */
  question?: string;
  reply: ApplicationReply;
}) {
  const { busy, file, error } = useController(reply);
  // The question is part of the name, so an answer is tied to its own question and not offered for
  // the next one.
  useKeptForm(`answer to ${question}`, reply);
  return (
    <div className={classes.reply}>
      <p>{question}</p>
      <TextField
        controller={reply.text}
        label="Cevabın"
        autoCapitalize="sentences"
        minLines={2}
        maxLines={5}
        dataKey="application-reply"
      />
      <PhotoField title="Belge ya da fotoğraf (isteğe bağlı)" path={file} onChanged={(path) => reply.attach(path)} />
      <ErrorLine text={error} />
      <Button busy={busy} onPressed={() => void reply.send()}>
        Gönder
      </Button>
    </div>
  );
}
