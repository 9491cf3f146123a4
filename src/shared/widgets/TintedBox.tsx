import type { CSSProperties, ReactNode } from 'react';
import type { SignalColor } from '~/core/theme/SignalColor';
import classes from './TintedBox.module.css';

interface TintedBoxProps {
  color: SignalColor;
  children: ReactNode;
  /** For what has just gone wrong: screen readers say it at once. */
  role?: 'alert';
  dataKey?: string;
}

/** Sets apart what needs the workshop's attention. */
export function TintedBox({ color, children, role, dataKey }: TintedBoxProps) {
  return (
    <div className={classes.box} style={{ '--color': color } as CSSProperties} role={role} data-key={dataKey}>
      {children}
    </div>
  );
}
