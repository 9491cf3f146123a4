import { Icon } from './Icon';
import classes from './IconButton.module.css';

interface IconButtonProps {
  icon: string;
  /** Its name, also shown where a pointer rests on it. */
  tooltip: string;
  onPressed?: () => void;
  enabled?: boolean;
  variant?: 'plain' | 'filled' | 'tonal';
  size?: number;
  color?: string;
  dataKey?: string;
}

export function IconButton({
  icon,
  tooltip,
  onPressed,
  enabled = true,
  variant = 'plain',
  size = 24,
  color,
  dataKey,
}: IconButtonProps) {
  return (
    <button
      type="button"
      className={`${classes.button} ${classes[variant] ?? ''}`}
      style={{ color: enabled ? color : undefined }}
      disabled={!enabled}
      title={tooltip}
      aria-label={tooltip}
      onClick={onPressed}
      data-key={dataKey}
    >
      <Icon path={icon} size={size} />
    </button>
  );
}
