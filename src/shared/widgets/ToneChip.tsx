import type { CSSProperties } from 'react';
import { type StatusStyle, type StatusTone, type StatusToneColors, statusToneColors } from '~/core/theme/StatusStyle';
import { Icon } from '~/ui/Icon';
import classes from './ToneChip.module.css';

const look = (colors: StatusToneColors): CSSProperties => ({
  color: `light-dark(${colors.lightForeground}, ${colors.darkForeground})`,
  backgroundColor: `light-dark(${colors.lightBackground}, ${colors.darkBackground})`,
  borderColor: `color-mix(in srgb, light-dark(${colors.lightBorder}, ${colors.darkBorder}) 70%, transparent)`,
});

const looks = Object.fromEntries(
  Object.entries(statusToneColors).map(([tone, colors]) => [tone, look(colors)]),
) as Record<StatusTone, CSSProperties>;

interface ToneChipProps {
  status: StatusStyle;
  /** Needed where the status brings no label of its own. */
  label?: string;
  compact?: boolean;
}

export function ToneChip({ status, label = status.label, compact = false }: ToneChipProps) {
  return (
    <span className={compact ? classes.compact : classes.chip} style={looks[status.tone]}>
      <Icon path={status.icon} size={compact ? 12 : 14} />
      <span className={classes.label}>{label}</span>
    </span>
  );
}
