import arrowBack from 'icon:arrow_back';
import { type ReactNode, use } from 'react';
import { StateController, useController } from '~/core/container';
import { AppHostContext, StackItemContext } from '~/core/router/AppContext';
import type { Notice } from '~/core/router/AppRouter';
import classes from './AppBar.module.css';
import { IconButton } from './IconButton';
import { PageTitle } from './PageTitle';

interface AppBarProps {
  /** What is more than a text has the `PageTitle` in it. */
  title?: ReactNode;
  /** Buttons at the end. */
  actions?: ReactNode;
  /** What stands under the title, such as tabs. */
  bottom?: ReactNode;
  /** In place of the way back to the page below; `false` for no button at all. */
  onBack?: (() => void) | false;
  backKey?: string;
  /** Lies over the page without a ground of its own. */
  transparent?: boolean;
}

const NO_NOTICE = new StateController<Notice | undefined>(undefined);

export function AppBar({ title, actions, bottom, onBack, backKey, transparent }: AppBarProps) {
  const pageBack = usePageBack();
  const back = onBack ?? pageBack;
  const Title = title && typeof title === 'string' ? PageTitle : 'div';
  const notice = useController(use(StackItemContext)?.notice ?? NO_NOTICE);
  return (
    <header className={transparent ? `${classes.bar} ${classes.transparent}` : classes.bar}>
      <div className={classes.row}>
        {back && <IconButton icon={arrowBack} tooltip="Geri" onPressed={back} dataKey={backKey} />}
        <div className={notice ? `${classes.names} ${classes.noted}` : classes.names}>
          <Title className={classes.title}>{title}</Title>
          <div className={classes.notice} role="status">
            {notice?.words}
          </div>
        </div>
        {notice?.action && (
          <button type="button" className={classes.action} onClick={notice.action.onPressed}>
            {notice.action.label}
          </button>
        )}
        {actions}
      </div>
      {bottom}
    </header>
  );
}

/** The way back from the page around; none from the first page. */
function usePageBack(): (() => void) | undefined {
  const router = use(AppHostContext)?.router;
  const page = use(StackItemContext);
  const first = router?.stack.state[0];
  if (!router || !page || page.id === first?.id || (page.kind === 'page' && page.interruption)) return undefined;
  return () => router.back();
}
