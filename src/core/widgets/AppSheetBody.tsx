import type { ReactNode } from 'react';
import { useBackGuard } from '../router/useBackGuard';
import { useLayer } from '../router/useLayer';
import classes from './AppSheetBody.module.css';
import { SheetHeader } from './SheetHeader';

interface AppSheetBodyProps {
  title: string;
  children: ReactNode;
  /** Nothing closes the sheet while its work is in progress. */
  busy?: boolean;
  /** What the close button does where the sheet has a result to end with. */
  onClose?: () => void;
}

export function AppSheetBody({ title, children, busy = false, onClose }: AppSheetBodyProps) {
  const { dismiss } = useLayer();
  useBackGuard(!busy);
  return (
    <div className={classes.body} data-locked={busy || undefined}>
      <div className={classes.grabber} />
      <SheetHeader title={title} onClose={busy ? undefined : (onClose ?? dismiss)} />
      <div className={classes.content}>{children}</div>
    </div>
  );
}
