import { type AppContext, useLayer } from '~/core/router';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';

interface Confirmation {
  title: string;
  message: string;
  cancelLabel: string;
  label: string;
  /** Of the button that goes ahead. */
  dataKey: string;
  /** Has the way back stand out: the member had better take it. */
  isRisky?: boolean;
}

/** Has the member vouch for something. */
export async function askToConfirm({ router }: AppContext, question: Confirmation): Promise<boolean> {
  return (await router.show<boolean>(<ConfirmationDialog {...question} />)) ?? false;
}

function ConfirmationDialog({ title, message, cancelLabel, label, dataKey, isRisky = false }: Confirmation) {
  const { close, dismiss } = useLayer<boolean>();
  return (
    <Dialog
      title={title}
      actions={
        <>
          <Button variant={isRisky ? 'filled' : 'text'} onPressed={dismiss}>
            {cancelLabel}
          </Button>
          <Button variant={isRisky ? 'text' : 'filled'} onPressed={() => close(true)} dataKey={dataKey}>
            {label}
          </Button>
        </>
      }
    >
      {message}
    </Dialog>
  );
}
