import type { ReactNode } from 'react';
import type { AppContext } from '../router/AppContext';
import { useLayer } from '../router/useLayer';
import { ConfirmDialog } from './ConfirmDialog';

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
    <ConfirmDialog
      title={title}
      confirmLabel={label}
      confirmKey={dataKey}
      isDestructive
      onConfirmed={() => close(true)}
      cancelKey="confirm-cancel"
    >
      {message}
    </ConfirmDialog>
  );
}
