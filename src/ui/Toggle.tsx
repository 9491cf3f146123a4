import classes from './toggles.module.css';
import { useClosing } from './useClosing';

export interface ToggleProps {
  value: boolean;
  onChanged?: (value: boolean) => void;
  enabled?: boolean;
  /** Its name where no text beside it says so. */
  label?: string;
  dataKey?: string;
}

interface Props extends ToggleProps {
  kind: 'checkbox' | 'switch';
}

export function Toggle({ kind, value, onChanged, enabled = true, label, dataKey }: Props) {
  const closing = useClosing(enabled);
  return (
    <input
      type="checkbox"
      role={kind}
      className={classes[kind]}
      checked={value}
      onChange={(event) => onChanged?.(event.target.checked)}
      {...closing}
      aria-label={label}
      data-key={dataKey}
    />
  );
}
