import type { ReactNode } from 'react';
import classes from './AsphaltBackground.module.css';

/** The ground of the pages that come before sign-in. */
export function AsphaltBackground({ children }: { children: ReactNode }) {
  return <div className={classes.asphalt}>{children}</div>;
}
