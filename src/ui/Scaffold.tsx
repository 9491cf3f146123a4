import type { ReactNode, Ref } from 'react';
import { AppInsets } from '~/core/theme/AppInsets';
import { Parts } from '~/core/widgets/Parts';
import { AppBar } from './AppBar';
import classes from './Scaffold.module.css';

interface ScaffoldProps {
  /** For a plain app bar. */
  title?: ReactNode;
  actions?: ReactNode;
  /** In place of the plain one. */
  appBar?: ReactNode;
  /** The body, which scrolls. */
  children: ReactNode;
  /** Centres the body, at most this wide, with a page's usual room around it. */
  contentWidth?: number;
  /** A floating button. */
  fab?: ReactNode;
  bottomBar?: ReactNode;
  background?: string;
  bodyRef?: Ref<HTMLDivElement>;
  dataKey?: string;
}

export function Scaffold({
  title,
  actions,
  appBar = title !== undefined && <AppBar title={title} actions={actions} />,
  children,
  contentWidth,
  fab,
  bottomBar,
  background,
  bodyRef,
  dataKey,
}: ScaffoldProps) {
  return (
    <div className={classes.page} style={{ background }} data-key={dataKey}>
      {appBar}
      <div className={classes.middle}>
        <div ref={bodyRef} className={classes.body}>
          {contentWidth === undefined ? (
            <Parts>{children}</Parts>
          ) : (
            <div
              className={classes.content}
              style={{ maxWidth: contentWidth, padding: AppInsets.page({ fab: Boolean(fab) }) }}
            >
              <Parts>{children}</Parts>
            </div>
          )}
        </div>
        {fab && (
          <div className={classes.fab} data-keep-clear>
            {fab}
          </div>
        )}
      </div>
      {bottomBar}
    </div>
  );
}
