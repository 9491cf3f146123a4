import { type ReactNode, type Ref, useId, useRef } from 'react';
import { usePageFocus } from '~/core/router/usePageFocus';
import { AppInsets } from '~/core/theme/AppInsets';
import { AppBar } from './AppBar';
import { PageTitleId } from './PageTitle';
import { Parts } from './Parts';
import classes from './Scaffold.module.css';

interface ScaffoldProps {
  /** For a plain app bar. */
  title?: string;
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
  bodyRef?: Ref<HTMLElement>;
  dataKey?: string;
}

/** A page. Assistive technology knows it as the main part of the window, by the name that its title gives it. */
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
  const view = useRef<HTMLDivElement>(null);
  const titleId = useId();
  usePageFocus(view);
  return (
    <PageTitleId value={titleId}>
      <div ref={view} className={classes.page} style={{ background }} data-key={dataKey}>
        {appBar}
        <div className={classes.middle}>
          {/* biome-ignore lint/a11y/noNoninteractiveTabindex: keys scroll what has the focus */}
          <main ref={bodyRef} className={classes.body} tabIndex={0} aria-labelledby={titleId} aria-label="Ravelo">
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
          </main>
          {fab && (
            <div className={classes.fab} data-keep-clear>
              {fab}
            </div>
          )}
        </div>
        {bottomBar}
      </div>
    </PageTitleId>
  );
}
