import type { ReactNode } from 'react';
import { type IconSource, iconOf } from './iconOf';
import classes from './ListTile.module.css';

export interface ControlTileProps {
  title: ReactNode;
  subtitle?: ReactNode;
  icon?: IconSource;
  enabled?: boolean;
  dense?: boolean;
  /** Without room at the sides. */
  flush?: boolean;
  dataKey?: string;
}

/** By which its choice is known. */
export const nameOf = ({ title, dataKey }: ControlTileProps): string | undefined =>
  typeof title === 'string' ? title : dataKey;

interface Props extends ControlTileProps {
  control: ReactNode;
  controlFirst?: boolean;
}

/** One large target for the check box, switch or radio button in it, which takes its name from the texts. */
export function ControlTile(props: Props) {
  const { title, subtitle, icon, enabled = true, dense, flush, dataKey, control, controlFirst } = props;
  const look = [classes.tile, dense && classes.dense, flush && classes.flush, !enabled && classes.disabled];
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the control stands in it
    <label className={look.filter(Boolean).join(' ')} data-key={dataKey}>
      {controlFirst && control}
      {icon && <span className={classes.leading}>{iconOf(icon)}</span>}
      <span className={classes.text}>
        <span className={classes.title}>{title}</span>
        {subtitle && <span className={classes.subtitle}>{subtitle}</span>}
      </span>
      {!controlFirst && control}
    </label>
  );
}
