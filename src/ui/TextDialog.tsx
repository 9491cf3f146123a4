import type { ComponentProps, ReactNode } from 'react';
import { useController } from '~/core/container';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';
import { ConfirmDialog } from './ConfirmDialog';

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
  const words = useTextController();
  const answer = useController(words).trim();
  return (
    <ConfirmDialog
      title={title}
      confirmLabel={confirmLabel}
      confirmKey={confirmKey}
      canConfirm={answer.length >= minAnswer}
      onConfirmed={() => onConfirmed(answer)}
    >
      <TextField controller={words} {...field} />
      {children}
    </ConfirmDialog>
  );
}
