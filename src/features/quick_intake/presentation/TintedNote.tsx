/*
 * Lays an icon, the children and an optional action side by side on a card. One accent colour
 * serves both the icon and, through `tintedCard` at 0.08, the card's background, so the two can't
 * drift apart.
 */
import type { ReactNode } from 'react';
import type { AccentColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import classes from './TintedNote.module.css';

interface TintedNoteProps {
  color: AccentColor;
  icon: string;
  children: ReactNode;
  /**
   * Left out, the row ends with the text.
   */
  action?: ReactNode;
  dataKey: string;
}

/** Something to know about this intake, with at most one thing to do about it. */
export function TintedNote({ color, icon, children, action, dataKey }: TintedNoteProps) {
  return (
    <Card color={tintedCard(color, 0.08)} dataKey={dataKey}>
      <div className={classes.row}>
        <Icon path={icon} size={20} color={color} />
        <div className={classes.text}>{children}</div>
        {action}
      </div>
    </Card>
  );
}
