import error from 'icon:error';
import { Children, Fragment, isValidElement, type PropsWithChildren } from 'react';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import { ErrorBoundary } from './ErrorBoundary';
import type { Fault } from './Fault';
import classes from './Parts.module.css';

/** Draws the parts of a page so that one that fails leaves the others as they are, with all that is typed in them. */
export function Parts({ children }: PropsWithChildren) {
  return Children.map(children, (part) => {
    if (!isValidElement<PropsWithChildren>(part)) return part;
    if (part.type === Fragment) return <Parts>{part.props.children}</Parts>;
    return <ErrorBoundary view={FailedPart}>{part}</ErrorBoundary>;
  });
}

function FailedPart({ onRetry }: Fault) {
  return (
    <div className={classes.failed} role="alert">
      <Icon path={error} size={20} />
      <span className={classes.text}>Bu bölüm açılamadı.</span>
      <Button variant="text" onPressed={onRetry}>
        Tekrar dene
      </Button>
    </div>
  );
}
