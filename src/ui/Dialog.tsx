import { type ReactNode, useId } from 'react';
import { useLayer } from '~/core/router/useLayer';
import { Barrier } from './Barrier';
import { IsSending } from './Button';
import classes from './Dialog.module.css';
import { type IconSource, iconOf } from './iconOf';
import { SendingBar } from './SendingBar';

interface DialogProps {
  icon?: IconSource;
  title: ReactNode;
  /** The content, which scrolls. */
  children?: ReactNode;
  /** Buttons, the one that goes ahead last. */
  actions?: ReactNode;
  /** Whether a tap outside ends it. Going back does in any case, unless a guard holds it. */
  barrierDismissible?: boolean;
  dataKey?: string;
}

export function Dialog({ icon, title, children, actions, barrierDismissible = true, dataKey }: DialogProps) {
  const { brush, sending } = useLayer();
  const titleId = useId();
  const textId = useId();
  return (
    <div className={classes.layer}>
      <Barrier onDismiss={barrierDismissible ? brush : undefined} />
      <div
        className={classes.dialog}
        role="dialog"
        aria-modal="true"
        aria-labelledby={titleId}
        aria-describedby={typeof children === 'string' ? textId : undefined}
        tabIndex={-1}
        data-key={dataKey}
      >
        {sending && <SendingBar />}
        {icon && <div className={classes.icon}>{iconOf(icon)}</div>}
        <h2 id={titleId} className={classes.title}>
          {title}
        </h2>
        {children && (
          <div id={textId} className={classes.content}>
            {children}
          </div>
        )}
        {actions && (
          <div className={classes.actions}>
            <IsSending value={sending}>{actions}</IsSending>
          </div>
        )}
      </div>
    </div>
  );
}
