import type { ReactNode } from 'react';
import { useBackGuard } from '~/core/router/useBackGuard';
import { useLayer } from '~/core/router/useLayer';
import { IsSending } from '~/ui/Button';
import classes from './AppSheetBody.module.css';
import { SheetHeader } from './SheetHeader';

interface AppSheetBodyProps {
  title: string;
  children: ReactNode;
  /** Its work is in progress: its button says so, and nothing closes it. */
  busy?: boolean;
  /** What the close button does where the sheet has a result to end with. */
  onClose?: () => void;
}

export function AppSheetBody({ title, children, busy = false, onClose }: AppSheetBodyProps) {
  const { dismiss, sending } = useLayer();
  const isBusy = busy || sending;
  useBackGuard(!isBusy);
  return (
    <div className={classes.body} data-locked={isBusy || undefined}>
      <div className={classes.grabber} />
      <SheetHeader title={title} onClose={isBusy ? undefined : (onClose ?? dismiss)} />
      <IsSending value={isBusy}>
        <div className={classes.content}>{children}</div>
      </IsSending>
    </div>
  );
}
