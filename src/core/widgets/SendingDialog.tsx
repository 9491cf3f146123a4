import type { ReactNode } from 'react';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';
import { useBackGuard, useLayer } from '../router';

interface SendingDialogProps {
  title: string;
  confirmLabel: string;
  /** The answer is on its way. */
  busy: boolean;
  onConfirmed: () => void;
  children: ReactNode;
}

/** Asks for something and has it sent. Nothing closes it until the server has answered. */
export function SendingDialog({ title, confirmLabel, busy, onConfirmed, children }: SendingDialogProps) {
  const { dismiss } = useLayer();
  useBackGuard(!busy);
  return (
    <Dialog
      title={title}
      actions={
        <>
          <Button variant="text" enabled={!busy} onPressed={dismiss}>
            Vazgeç
          </Button>
          <Button busy={busy} onPressed={onConfirmed}>
            {confirmLabel}
          </Button>
        </>
      }
    >
      {children}
    </Dialog>
  );
}
