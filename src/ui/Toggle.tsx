import { useChoice } from './form/useChoice';
import classes from './toggles.module.css';
import { useClosing } from './useClosing';

export interface ToggleProps {
  value: boolean;
  onChanged?: (value: boolean) => void;
  enabled?: boolean;
  /** Its name where no text beside it says so. */
  label?: string;
  /** What the text beside it says, where that is no label of its own. */
  name?: string;
  dataKey?: string;
}

interface Props extends ToggleProps {
  kind: 'checkbox' | 'switch';
}

export function Toggle({ kind, value, onChanged, enabled = true, label, name, dataKey }: Props) {
  const closing = useClosing(enabled);
  const change = useChoice(name ?? label, value, onChanged);
  return (
    <input
      type="checkbox"
      role={kind}
      className={classes[kind]}
      checked={value}
      onChange={(event) => change(event.target.checked)}
      {...closing}
      aria-label={label}
      data-key={dataKey}
    />
  );
}
