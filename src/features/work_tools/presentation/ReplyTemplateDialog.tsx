/*
 * Asks for the title and the text of a ready answer and closes with both as its result. It saves
 * nothing itself: whoever opens it gets the typed values and sends them.
 */
import { useLayer } from '~/core/router';
import type { ReplyTemplate } from '~/domain/entities/ReplyTemplate';
import { ConfirmDialog } from '~/ui/ConfirmDialog';
import { useTextController } from '~/ui/form/useTextController';
import { Stack } from '~/ui/Stack';
import { TextField } from '~/ui/TextField';

/**
 * Neither kind nor id is part of the result, so the caller has to know which template was opened.
 */
export type TypedReply = Pick<ReplyTemplate, 'title' | 'body'>;

/** Its result is what was typed; what may stand there is for the server to say. */
export function ReplyTemplateDialog({ template }: { template?: ReplyTemplate }) {
  // The type given here is that of the value passed to close.
  const { close } = useLayer<TypedReply>();
  // Without a template both fields start from undefined, and the heading is that of a new answer.
  const title = useTextController(template?.title);
  const body = useTextController(template?.body);
  return (
    <ConfirmDialog
      title={template ? 'Hazır cevabı düzenle' : 'Yeni hazır cevap'}
      confirmLabel="Kaydet"
      onConfirmed={() => close({ title: title.text, body: body.text })}
    >
      <Stack gap={14}>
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
      </Stack>
    </ConfirmDialog>
  );
}
