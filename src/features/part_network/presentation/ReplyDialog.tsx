import { useLayer } from '~/core/router';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';
import classes from './PartRequests.module.css';

/** Its result is the note, which may be empty. */
export function ReplyDialog() {
  const { close, dismiss } = useLayer<string>();
  const note = useTextController();
  return (
    <Dialog
      title="Bende var"
      actions={
        <>
          <Button variant="text" onPressed={dismiss}>
            Vazgeç
          </Button>
          <Button onPressed={() => close(note.text)} dataKey="part-request-reply-send">
            Yanıtla
          </Button>
        </>
      }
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
    </Dialog>
  );
}
