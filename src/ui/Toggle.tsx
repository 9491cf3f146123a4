import classes from './toggles.module.css';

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
  return (
    <input
      type="checkbox"
      role={kind}
      className={classes[kind]}
      checked={value}
      onChange={(event) => onChanged?.(event.target.checked)}
      disabled={!enabled}
      aria-label={label}
      data-key={dataKey}
    />
  );
}
