import type { ReactNode } from 'react';
import type { AppContext } from '~/core/router/AppContext';
import { useLayer } from '~/core/router/useLayer';
import { ConfirmDialog, type ConfirmDialogProps } from './ConfirmDialog';

export interface Question
  extends Pick<ConfirmDialogProps, 'title' | 'cancelLabel' | 'cancelKey' | 'isRisky' | 'isDestructive'> {
  message?: ReactNode;
  /** Of the button that goes ahead. */
  label: string;
  dataKey?: string;
}

/** Has the user say yes to something that can be undone; `confirmDestructive` is for what can't. */
export async function askToConfirm({ router }: Pick<AppContext, 'router'>, question: Question): Promise<boolean> {
  return (await router.show<boolean>(<Confirmation {...question} />)) ?? false;
}

function Confirmation({ message, label, dataKey, ...dialog }: Question) {
  const { close } = useLayer<boolean>();
  return (
    <ConfirmDialog {...dialog} confirmLabel={label} confirmKey={dataKey} onConfirmed={() => close(true)}>
      {message}
    </ConfirmDialog>
  );
}
