import type { CSSProperties, ReactNode } from 'react';
import type { SignalColor } from '~/core/theme/SignalColor';
import classes from './AdNotice.module.css';

interface AdNoticeProps {
  color: SignalColor;
  children: ReactNode;
  /** For what has just gone wrong: screen readers say it at once. */
  role?: 'alert';
  dataKey: string;
}

/** A part of a card or sheet that stands out in the colour of what it says. */
export const AdNotice = ({ color, children, role, dataKey }: AdNoticeProps) => (
  <div className={classes.box} style={{ '--color': color } as CSSProperties} role={role} data-key={dataKey}>
    {children}
  </div>
);
