/*
 * Sets an icon beside a paragraph; `color` reaches the icon alone, `dataKey` lands on the
 * paragraph, and the children should be inline content since they stand inside a `p`.
 */
import type { ReactNode } from 'react';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { Icon } from '~/ui/Icon';
import classes from './IconNote.module.css';

interface IconNoteProps {
  icon: string;
  color?: string;
  children: ReactNode;
  dataKey?: string;
}

/** A muted line or two that an icon introduces. */
export function IconNote({ icon, color = rvTokens.textMuted, children, dataKey }: IconNoteProps) {
  return (
    <div className={classes.note}>
      <Icon path={icon} size={22} color={color} />
      <p data-key={dataKey}>{children}</p>
    </div>
  );
}
