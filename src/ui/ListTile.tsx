import type { ReactNode } from 'react';
import { type IconSource, iconOf } from './iconOf';
import classes from './ListTile.module.css';
import { useClosing } from './useClosing';

interface ListTileProps {
  title: ReactNode;
  subtitle?: ReactNode;
  icon?: IconSource;
  /** Stands at the end; a control there keeps its own taps. */
  trailing?: ReactNode;
  onTap?: () => void;
  enabled?: boolean;
  /** Marks it as the current one of several. */
  selected?: boolean;
  dense?: boolean;
  /** Without room at the sides. */
  flush?: boolean;
  dataKey?: string;
}

export function ListTile({
  title,
  subtitle,
  icon,
  trailing,
  onTap,
  enabled = true,
  selected,
  dense,
  flush,
  dataKey,
}: ListTileProps) {
  const closing = useClosing(enabled);
  const look = [classes.tile, dense && classes.dense, flush && classes.flush, !enabled && classes.disabled];
  const text = (
    <>
      <span className={classes.title}>{title}</span>
      {subtitle && <span className={classes.subtitle}>{subtitle}</span>}
    </>
  );
  return (
    <div className={look.filter(Boolean).join(' ')} data-key={dataKey}>
      {icon && <span className={classes.leading}>{iconOf(icon)}</span>}
      {onTap ? (
        <button type="button" className={classes.action} {...closing} aria-current={selected} onClick={onTap}>
          {text}
        </button>
      ) : (
        <div className={classes.text}>{text}</div>
      )}
      {trailing && <span className={classes.trailing}>{trailing}</span>}
    </div>
  );
}
