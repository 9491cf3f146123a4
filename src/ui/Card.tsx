import type { ReactNode } from 'react';
import classes from './Card.module.css';
import { tapArea } from './tapArea';

interface CardProps {
  children: ReactNode;
  padding?: number;
  color?: string;
  borderColor?: string;
  borderWidth?: number;
  onTap?: () => void;
  /** What the tap does, for screen readers; else they read the whole card. */
  label?: string;
  dataKey?: string;
}

export function Card({ children, padding, color, borderColor, borderWidth, onTap, label, dataKey }: CardProps) {
  return (
    <div
      className={onTap ? `${classes.card} ${classes.tappable}` : classes.card}
      style={{ padding, backgroundColor: color, borderColor, borderWidth }}
      data-key={dataKey}
      {...tapArea(onTap, label)}
    >
      {children}
    </div>
  );
}
