import type { CSSProperties, ReactNode } from 'react';
import type { SignalColor } from '~/core/theme/SignalColor';
import classes from './TintedBox.module.css';

interface TintedBoxProps {
  color: SignalColor;
  children: ReactNode;
  dataKey?: string;
}

/** Sets apart what needs the workshop's attention. */
export function TintedBox({ color, children, dataKey }: TintedBoxProps) {
  return (
    <div className={classes.box} style={{ '--color': color } as CSSProperties} data-key={dataKey}>
      {children}
    </div>
  );
}
