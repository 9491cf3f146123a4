import type { CSSProperties } from 'react';
import { accentText } from '~/core/theme/accentText';
import type { StatusStyle } from '~/core/theme/StatusStyle';
import classes from './StatusBadge.module.css';

/** How far a record is, in the colour of its status. */
export function StatusBadge({ status: { color }, label }: { status: StatusStyle; label: string }) {
  return (
    <span className={classes.badge} style={{ '--color': color, '--text': accentText(color) } as CSSProperties}>
      {label}
    </span>
  );
}
