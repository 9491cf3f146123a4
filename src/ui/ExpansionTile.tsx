import arrowDown from 'icon:keyboard_arrow_down';
import type { ReactNode } from 'react';
import classes from './ExpansionTile.module.css';
import { Icon } from './Icon';
import type { IconSource } from './iconOf';
import { ListTile } from './ListTile';

interface ExpansionTileProps {
  title: ReactNode;
  subtitle?: ReactNode;
  icon?: IconSource;
  /** What a tap on the tile shows and hides below it. */
  children: ReactNode;
  initiallyOpen?: boolean;
  dataKey?: string;
}

export function ExpansionTile({ title, subtitle, icon, children, initiallyOpen, dataKey }: ExpansionTileProps) {
  return (
    <details className={classes.box} open={initiallyOpen} data-key={dataKey}>
      <summary className={classes.tile}>
        <ListTile
          title={title}
          subtitle={subtitle}
          icon={icon}
          trailing={<Icon path={arrowDown} className={classes.arrow} />}
        />
      </summary>
      {children}
    </details>
  );
}
