/*
 * Draws a status as an icon with a label, and passes its tone on as `data-tone`. A given `label`
 * replaces the style's own; `compact` changes the class and shrinks the icon.
 */
import type { StatusStyle } from '~/core/theme/StatusStyle';
import { Icon } from '~/ui/Icon';
import classes from './ToneChip.module.css';

interface ToneChipProps {
  status: StatusStyle;
  /** Needed where the status brings no label of its own. */
  label?: string;
  compact?: boolean;
}

export function ToneChip({ status, label = status.label, compact = false }: ToneChipProps) {
  return (
    <span className={compact ? classes.compact : classes.chip} data-tone={status.tone}>
      <Icon path={status.icon} size={compact ? 12 : 14} />
      <span className={classes.label}>{label}</span>
    </span>
  );
}
