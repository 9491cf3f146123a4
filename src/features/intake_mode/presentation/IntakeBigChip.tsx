import { Icon } from '~/ui/Icon';
import classes from './IntakeBigChip.module.css';

interface IntakeBigChipProps {
  label: string;
  icon?: string;
  onTap: () => void;
  /** For one that can be chosen: whether it is. */
  selected?: boolean;
  /** Looks chosen: what most people will want. */
  filled?: boolean;
  suggested?: boolean;
  height?: number;
  /** Of the label. */
  size?: number;
  dataKey?: string;
}

/** Large enough for a thumb in a glove, beside a car. */
export function IntakeBigChip({
  label,
  icon,
  onTap,
  selected,
  filled = selected,
  suggested,
  height = 48,
  size = 16,
  dataKey,
}: IntakeBigChipProps) {
  const look = [classes.chip, suggested && classes.suggested, filled && classes.filled];
  return (
    <button
      type="button"
      className={look.filter(Boolean).join(' ')}
      style={{ minHeight: height, fontSize: `${size / 16}rem` }}
      aria-pressed={selected}
      onClick={onTap}
      data-key={dataKey}
    >
      {icon && <Icon path={icon} size={20} />}
      <span className={classes.label}>{label}</span>
    </button>
  );
}
