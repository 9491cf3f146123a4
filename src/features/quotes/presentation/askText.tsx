import { useController } from '~/core/container';
import { type AppContext, useLayer } from '~/core/router';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';

interface TextQuestion {
  title: string;
  hint: string;
  confirmLabel: string;
  /** Begins the keys of the field and the button. */
  keyPrefix: string;
  /** How many characters an answer needs; blanks around it do not count. */
  minLength?: number;
}

/** Asks for some sentences; none when the dialog is closed without them. */
export function askText({ router }: AppContext, question: TextQuestion): Promise<string | undefined> {
  return router.show<string>(<TextDialog {...question} />);
}

function TextDialog({ title, hint, confirmLabel, keyPrefix, minLength = 0 }: TextQuestion) {
  const { close, dismiss } = useLayer<string>();
  const field = useTextController();
  const answer = useController(field).trim();
  return (
    <Dialog
      title={title}
      actions={
        <>
          <Button variant="text" onPressed={dismiss}>
            Vazgeç
          </Button>
          <Button enabled={answer.length >= minLength} onPressed={() => close(answer)} dataKey={`${keyPrefix}-confirm`}>
            {confirmLabel}
          </Button>
        </>
      }
    >
      <TextField
        controller={field}
        hint={hint}
        minLines={2}
        maxLines={4}
        maxLength={1_000}
        autoCapitalize="sentences"
        dataKey={`${keyPrefix}-text`}
      />
    </Dialog>
  );
}
