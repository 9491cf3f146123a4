import type { ReactNode } from 'react';
import classes from './Badge.module.css';

interface BadgeProps {
  /** A short text; without one the badge is a dot. */
  label?: string | number;
  /** What it is pinned to; without it the badge stands alone. */
  children?: ReactNode;
  visible?: boolean;
}

export function Badge({ label, children, visible = true }: BadgeProps) {
  const badge = visible && <span className={classes.badge}>{label}</span>;
  if (!children) return badge;
  return (
    <span className={classes.anchor}>
      {children}
      {badge}
    </span>
  );
}
