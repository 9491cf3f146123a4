import type { ReactNode } from 'react';
import { joined } from '~/core/utils/joined';
import classes from './RecordTile.module.css';

interface RecordTileProps {
  title: ReactNode;
  /** At the end of the first line. */
  status: ReactNode;
  /** What there is to say about it, on one line. */
  details: readonly (string | false | undefined)[];
  /** Buttons for what can be done with it. */
  children?: ReactNode;
}

/** One entry of a list of work, tasks or parts. */
export function RecordTile({ title, status, details, children }: RecordTileProps) {
  // Where the line breaks, "Alış:" goes along with its amount.
  const line = joined(details).replaceAll(': ', ':\u00a0');
  return (
    <li className={classes.tile}>
      <div className={classes.head}>
        <h3>{title}</h3>
        {status}
      </div>
      {line && <p className={classes.details}>{line}</p>}
      {children && <div className={classes.actions}>{children}</div>}
    </li>
  );
}
