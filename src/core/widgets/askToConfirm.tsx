import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';
import type { AppContext } from '../router/AppContext';
import { useLayer } from '../router/useLayer';

interface Confirmation {
  title: string;
  message?: string;
  cancelLabel?: string;
  label: string;
  /** Of the button that goes ahead. */
  dataKey?: string;
  /** Has the way back stand out: the member had better take it. */
  isRisky?: boolean;
}

/** Has the user say yes to something that can be undone. */
export async function askToConfirm({ router }: AppContext, question: Confirmation): Promise<boolean> {
  return (await router.show<boolean>(<ConfirmationDialog {...question} />)) ?? false;
}

function ConfirmationDialog({ title, message, cancelLabel = 'Vazgeç', label, dataKey, isRisky = false }: Confirmation) {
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
