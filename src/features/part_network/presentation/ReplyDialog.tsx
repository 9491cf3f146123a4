/*
 * Asks for an optional note before a reply is sent, and closes its layer with that text. Nothing
 * is written from here: `OpenRequestCard` receives the note and does the sending.
 */
import { useLayer } from '~/core/router';
import { ConfirmDialog } from '~/ui/ConfirmDialog';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';
import classes from './PartRequests.module.css';

/** Its result is the note, which may be empty. */
export function ReplyDialog() {
  // The type has to agree with the `show<string>` that opens the dialog, as its callback receives
  // what `close` is given.
  const { close } = useLayer<string>();
  const note = useTextController();
  return (
    <ConfirmDialog
      title="Bende var"
      confirmLabel="Yanıtla"
      onConfirmed={() => close(note.text)}
      confirmKey="part-request-reply-send"
    >
      <div className={classes.form}>
        <p>İlan sahibi işletme adınızı ve işletme telefonunuzu görür; iletişimi o kurar.</p>
        <TextField
          controller={note}
          label="Not (isteğe bağlı)"
          helper="Ör. adet, durum. Müşteri bilgisi yazmayın."
          autoCapitalize="sentences"
          minLines={2}
          maxLines={2}
          maxLength={300}
          counter
          dataKey="part-request-reply-note"
        />
      </div>
    </ConfirmDialog>
  );
}
