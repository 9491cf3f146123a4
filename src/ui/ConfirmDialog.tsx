import type { ReactNode } from 'react';
import { useBackGuard } from '~/core/router/useBackGuard';
import { useLayer } from '~/core/router/useLayer';
import { SignalColor } from '~/core/theme/SignalColor';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';

export interface ConfirmDialogProps {
  title: string;
  children?: ReactNode;
  confirmLabel: string;
  canConfirm?: boolean;
  onConfirmed: () => void;
  /** What was entered is on its way: nothing closes the dialog until the server has answered. */
  busy?: boolean;
  /** Something is lost for good. */
  isDestructive?: boolean;
  /** Has the way back stand out: the user had better take it. */
  isRisky?: boolean;
  cancelLabel?: string;
  confirmKey?: string;
  cancelKey?: string;
  dataKey?: string;
}

/** Asks for something that one button takes. The other one ends it without a result, as going back does. */
export function ConfirmDialog({
  title,
  children,
  confirmLabel,
  canConfirm,
  onConfirmed,
  busy = false,
  isDestructive = false,
  isRisky = false,
  cancelLabel = 'Vazgeç',
  confirmKey,
  cancelKey,
  dataKey,
}: ConfirmDialogProps) {
  const { dismiss } = useLayer();
  useBackGuard(!busy);
  return (
    <Dialog
      title={title}
      actions={
        <>
          <Button variant={isRisky ? 'filled' : 'text'} enabled={!busy} onPressed={dismiss} dataKey={cancelKey}>
            {cancelLabel}
          </Button>
          <Button
            variant={isRisky ? 'text' : 'filled'}
            color={isDestructive ? SignalColor.red : undefined}
            enabled={canConfirm}
            busy={busy}
            onPressed={onConfirmed}
            dataKey={confirmKey}
          >
            {confirmLabel}
          </Button>
        </>
      }
      dataKey={dataKey}
    >
      {children}
    </Dialog>
  );
}
