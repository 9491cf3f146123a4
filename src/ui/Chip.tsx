import check from 'icon:check';
import close from 'icon:close';
import type { CSSProperties, ReactNode } from 'react';
import type { AccentColor } from '~/core/theme/SignalColor';
import classes from './Chip.module.css';
import { useChoice } from './form/useChoice';
import { IconButton } from './IconButton';
import { type IconSource, iconOf } from './iconOf';
import { useClosing } from './useClosing';

interface ChipProps {
  label: ReactNode;
  icon?: IconSource;
  /** For a chip that can be chosen: whether it is. */
  selected?: boolean;
  /** Of its drawing and its border, for one that tells what has been chosen elsewhere. */
  color?: AccentColor;
  onTap?: () => void;
  /** Gives it a button that takes it away. */
  onDeleted?: () => void;
  deleteTooltip?: string;
  enabled?: boolean;
  dataKey?: string;
}

export function Chip({
  label,
  icon,
  selected,
  color,
  onTap,
  onDeleted,
  deleteTooltip = 'Kaldır',
  enabled = true,
  dataKey,
}: ChipProps) {
  const closing = useClosing(enabled);
  const name = typeof label === 'string' ? label : dataKey;
  const toggle = useChoice(name, selected, (chosen) => chosen !== selected && onTap?.());
  const look = [
    classes.chip,
    selected && classes.selected,
    (onTap || onDeleted) && classes.action,
    onDeleted && classes.deletable,
    color && classes.coloured,
  ];
  const className = look.filter(Boolean).join(' ');
  const style = { '--color': color } as CSSProperties;
  // A mark of its own would widen the chip, and so move those after it from under the finger.
  const drawing = iconOf(selected && icon ? check : icon, 18);
  if (onTap) {
    return (
      <button
        type="button"
        className={className}
        style={style}
        {...closing}
        aria-pressed={selected}
        onClick={() => (selected === undefined ? onTap() : toggle(!selected))}
        data-key={dataKey}
      >
        {drawing}
        <span className="rv-label">{label}</span>
      </button>
    );
  }
  return (
    <span className={className} style={style} data-key={dataKey}>
      {drawing}
      <span className="rv-label">{label}</span>
      {onDeleted && (
        <IconButton icon={close} tooltip={deleteTooltip} size={18} enabled={enabled} onPressed={onDeleted} />
      )}
    </span>
  );
}
