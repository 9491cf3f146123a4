import type { ReactNode } from 'react';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';
import type { AppContext } from '../router/AppContext';
import { useLayer } from '../router/useLayer';
import { SignalColor } from '../theme/SignalColor';

interface Question {
  title: string;
  message?: ReactNode;
  /** Of the button that goes ahead. */
  label: string;
  dataKey?: string;
}

/** Asks before something is lost for good. */
export async function confirmDestructive({ router }: Pick<AppContext, 'router'>, question: Question): Promise<boolean> {
  return (await router.show<boolean>(<Confirmation {...question} />)) ?? false;
}

function Confirmation({ title, message, label, dataKey = 'confirm-destructive' }: Question) {
  const { close } = useLayer<boolean>();
  return (
    <Dialog
      title={title}
      actions={
        <>
          <Button variant="text" dataKey="confirm-cancel" onPressed={() => close(false)}>
            Vazgeç
          </Button>
          <Button color={SignalColor.red} dataKey={dataKey} onPressed={() => close(true)}>
            {label}
          </Button>
        </>
      }
    >
      {message}
    </Dialog>
  );
}
