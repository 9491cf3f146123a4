import type { ReactNode } from 'react';
import classes from './Badge.module.css';

export function Badge({ label }: { label: string | number }) {
  return <span className={classes.badge}>{label}</span>;
}

interface BadgedProps {
  /** None while there is nothing to count. */
  badge: ReactNode;
  /** The button of an icon. */
  children: ReactNode;
}

/** Puts a badge on the corner of an icon. */
export const Badged = ({ badge, children }: BadgedProps) => (
  <span className={classes.place}>
    {children}
    <span className={classes.corner}>{badge}</span>
  </span>
);
