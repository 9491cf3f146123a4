import type { ComponentProps, ReactNode } from 'react';
import { Button } from '~/ui/Button';
import { Dialog } from '~/ui/Dialog';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';
import { useController } from '../container';
import { useLayer } from '../router';

interface TextDialogProps extends Omit<ComponentProps<typeof TextField>, 'controller' | 'label'> {
  title: string;
  confirmLabel: string;
  confirmKey: string;
  /** How many characters an answer needs; blanks around it do not count. */
  minAnswer?: number;
  onConfirmed: (answer: string) => void;
  /** Below the field. */
  children?: ReactNode;
}

/** Asks for some words. All else that it is given is for their field. */
export function TextDialog({
  title,
  confirmLabel,
  confirmKey,
  minAnswer = 0,
  onConfirmed,
  children,
  ...field
}: TextDialogProps) {
  const { dismiss } = useLayer();
  const words = useTextController();
  const answer = useController(words).trim();
  return (
    <Dialog
      title={title}
      actions={
        <>
          <Button variant="text" onPressed={dismiss}>
            Vazgeç
          </Button>
          <Button enabled={answer.length >= minAnswer} onPressed={() => onConfirmed(answer)} dataKey={confirmKey}>
            {confirmLabel}
          </Button>
        </>
      }
    >
      <TextField controller={words} {...field} />
      {children}
    </Dialog>
  );
}
