import { Icon } from './Icon';
import classes from './IconButton.module.css';
import { useClosing } from './useClosing';

interface IconButtonProps {
  icon: string;
  /** Its name, also shown where a pointer rests on it. */
  tooltip: string;
  /** For screen readers, where several buttons have the same name: also says whom or what this one is about. */
  label?: string;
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
  label = tooltip,
  onPressed,
  enabled = true,
  variant = 'plain',
  size = 24,
  color,
  dataKey,
}: IconButtonProps) {
  const closing = useClosing(enabled);
  return (
    <button
      type="button"
      className={`${classes.button} ${classes[variant] ?? ''}`}
      style={{ color: enabled ? color : undefined }}
      {...closing}
      title={tooltip}
      aria-label={label}
      onClick={onPressed}
      data-key={dataKey}
    >
      <Icon path={icon} size={size} />
    </button>
  );
}
