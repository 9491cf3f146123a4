import { useLayer } from '~/core/router';
import { ConfirmDialog } from '~/core/widgets/ConfirmDialog';
import type { ReplyTemplate } from '~/domain/entities/ReplyTemplate';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';
import classes from './WorkTools.module.css';

export type TypedReply = Pick<ReplyTemplate, 'title' | 'body'>;

/** Its result is what was typed; what may stand there is for the server to say. */
export function ReplyTemplateDialog({ template }: { template?: ReplyTemplate }) {
  const { close } = useLayer<TypedReply>();
  const title = useTextController(template?.title);
  const body = useTextController(template?.body);
  return (
    <ConfirmDialog
      title={template ? 'Hazır cevabı düzenle' : 'Yeni hazır cevap'}
      confirmLabel="Kaydet"
      onConfirmed={() => close({ title: title.text, body: body.text })}
    >
      <div className={classes.form}>
        <TextField controller={title} label="Başlık" autoCapitalize="sentences" maxLength={60} counter />
        <TextField
          controller={body}
          label="Metin"
          autoCapitalize="sentences"
          minLines={4}
          maxLines={4}
          maxLength={500}
          counter
        />
      </div>
    </ConfirmDialog>
  );
}
