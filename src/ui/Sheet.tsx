import { createContext, type ReactNode, useId, useRef } from 'react';
import { useLayer } from '~/core/router/useLayer';
import { Barrier } from './Barrier';
import { SendingBar } from './SendingBar';
import classes from './Sheet.module.css';
import { usePullDown } from './usePullDown';

/** The id that a sheet's title takes, so that the sheet is named after it. */
export const SheetTitleId = createContext<string | undefined>(undefined);

interface SheetProps {
  children: ReactNode;
  /** Names it where no title is to be seen. */
  label?: string;
  /** Draws a handle above the content. */
  dragHandle?: boolean;
}

/** Rises from the bottom as high as its content needs. Ends by a tap outside, by pulling it down and by going back. */
export function Sheet({ children, label, dragHandle = false }: SheetProps) {
  const { brush, sending } = useLayer();
  const sheet = useRef<HTMLDivElement>(null);
  const titleId = useId();
  usePullDown(sheet, brush);
  return (
    <div className={classes.layer}>
      <Barrier onDismiss={brush} />
      <div
        ref={sheet}
        className={classes.sheet}
        role="dialog"
        aria-modal="true"
        aria-labelledby={label ? undefined : titleId}
        aria-label={label}
        tabIndex={-1}
        data-keep-clear
      >
        {sending && <SendingBar />}
        {dragHandle && <div className={classes.handle} />}
        <SheetTitleId value={titleId}>{children}</SheetTitleId>
      </div>
    </div>
  );
}
