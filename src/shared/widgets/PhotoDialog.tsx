import close from 'icon:close';
import { type ReactNode, useId } from 'react';
import { useLayer } from '~/core/router';
import { Barrier } from '~/ui/Barrier';
import { IconButton } from '~/ui/IconButton';
import classes from './PhotoDialog.module.css';

interface PhotoDialogProps {
  title: ReactNode;
  children: ReactNode;
  /** Stands below the photos. */
  footer?: ReactNode;
}

/** Photos on the whole screen, on black. */
export function PhotoDialog({ title, children, footer }: PhotoDialogProps) {
  const { dismiss } = useLayer();
  const titleId = useId();
  return (
    <>
      <Barrier onDismiss={dismiss} />
      <div
        className={classes.dialog}
        role="dialog"
        aria-modal="true"
        aria-labelledby={titleId}
        tabIndex={-1}
        data-own-ground
      >
        <header className={classes.header}>
          <h2 id={titleId}>{title}</h2>
          <IconButton icon={close} tooltip="Kapat" onPressed={dismiss} />
        </header>
        {children}
        {footer && <footer className={classes.footer}>{footer}</footer>}
      </div>
    </>
  );
}
