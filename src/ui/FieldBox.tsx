import type { ReactNode, Ref } from 'react';
import classes from './FieldBox.module.css';
import { type IconSource, iconOf } from './iconOf';

export interface FieldBoxProps {
  /** Of the control inside; its label and its note take theirs from it. */
  id: string;
  label?: string;
  icon?: IconSource;
  trailing?: ReactNode;
  /** Stands below the field, until there is an error to read. */
  note?: ReactNode;
  error?: string;
  /** Stands below the field's end, such as how much may still be typed. */
  count?: ReactNode;
  /** Nothing stands in the field, so the label does. Text fields show that by themselves. */
  empty?: boolean;
  enabled?: boolean;
  /** More room around the content. */
  large?: boolean;
  ref?: Ref<HTMLDivElement>;
  /** The control, without a frame of its own. */
  children: ReactNode;
}

/** The frame that every field of a form stands in. */
export function FieldBox({
  id,
  label,
  icon,
  trailing,
  note,
  error,
  count,
  empty = false,
  enabled = true,
  large = false,
  ref,
  children,
}: FieldBoxProps) {
  const look = [classes.box, large && classes.large, error && classes.invalid];
  return (
    <div className={enabled ? classes.field : `${classes.field} ${classes.disabled}`}>
      <div ref={ref} className={look.filter(Boolean).join(' ')}>
        {icon && <span className={classes.icon}>{iconOf(icon)}</span>}
        <div className={classes.content}>{children}</div>
        {label && (
          <label
            id={`${id}-label`}
            htmlFor={id}
            className={empty ? `${classes.label} ${classes.resting}` : classes.label}
          >
            {label}
          </label>
        )}
        {trailing && <span className={classes.trailing}>{trailing}</span>}
      </div>
      {(error || note || count) && (
        <div className={classes.below}>
          <span id={`${id}-note`} className={error ? `${classes.note} ${classes.error}` : classes.note}>
            {error ?? note}
          </span>
          {count}
        </div>
      )}
    </div>
  );
}
