import classes from './Fab.module.css';
import { Icon } from './Icon';
import { useClosing } from './useClosing';

interface FabProps {
  icon: string;
  label: string;
  /** Whether the label stands beside the icon. */
  extended?: boolean;
  onPressed: () => void;
  enabled?: boolean;
  dataKey?: string;
}

export function Fab({ icon, label, extended = true, onPressed, enabled = true, dataKey }: FabProps) {
  const closing = useClosing(enabled);
  return (
    <button
      type="button"
      className={extended ? `${classes.fab} ${classes.extended}` : classes.fab}
      title={extended ? undefined : label}
      aria-label={label}
      {...closing}
      onClick={onPressed}
      data-key={dataKey}
    >
      <Icon path={icon} />
      <span className={classes.label}>
        <span className={`${classes.text} rv-label`}>{label}</span>
      </span>
    </button>
  );
}
