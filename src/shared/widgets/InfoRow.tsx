import { accentText } from '~/core/theme/accentText';
import type { AccentColor } from '~/core/theme/SignalColor';
import classes from './InfoRow.module.css';

interface InfoRowProps {
  label: string;
  value: string;
  /** Also makes the value stand out. */
  valueColor?: AccentColor;
  /** For counts and amounts: the values end below each other. */
  numeric?: boolean;
}

export function InfoRow({ label, value, valueColor, numeric = false }: InfoRowProps) {
  return (
    <div className={numeric ? classes.numeric : classes.row}>
      <span className={classes.label}>{label}</span>
      <span
        className={classes.value}
        style={valueColor ? { color: accentText(valueColor), fontWeight: 800 } : undefined}
      >
        {value}
      </span>
    </div>
  );
}
