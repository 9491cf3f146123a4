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
  /**
   * Where the tap leads, for a card with controls of its own, as no button can hold any. Others are read as a whole.
   */
  label?: string;
  dataKey?: string;
}

export function Card({ children, padding, color, borderColor, borderWidth, onTap, label, dataKey }: CardProps) {
  const look = [classes.card, onTap && classes.tappable, label && classes.covered, color && classes.tinted];
  return (
    <div
      className={look.filter(Boolean).join(' ')}
      style={{ padding, backgroundColor: color, borderColor, borderWidth }}
      data-key={dataKey}
      {...(label ? undefined : tapArea(onTap))}
    >
      {label && <button type="button" className={classes.cover} aria-label={label} onClick={onTap} />}
      {children}
    </div>
  );
}
