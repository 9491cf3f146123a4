import arrowDropDown from 'icon:arrow_drop_down';
import close from 'icon:close';
import { type ReactNode, useId } from 'react';
import { FieldBox, type FieldBoxProps } from './FieldBox';
import { Icon } from './Icon';
import { IconButton } from './IconButton';
import classes from './PickerField.module.css';
import { useClosing } from './useClosing';

interface PickerFieldProps extends Pick<FieldBoxProps, 'label' | 'icon' | 'note' | 'error' | 'enabled' | 'ref'> {
  /** What was picked. */
  value?: ReactNode;
  /** Stands in the field while nothing is. */
  hint?: ReactNode;
  /** Opens the sheet to pick from; none where there is nothing else to pick. */
  onPressed?: () => void;
  /** For a value that nobody has to give: takes it out again. */
  onCleared?: () => void;
  dataKey?: string;
}

/** A field whose value is picked elsewhere, such as in a list or a calendar. */
export function PickerField({ value, hint, onPressed, onCleared, dataKey, ...box }: PickerFieldProps) {
  const id = useId();
  const { label, note, error, enabled = true } = box;
  const closing = useClosing(enabled && onPressed !== undefined);
  const clear = value && onCleared && (
    <span className={classes.clear}>
      <IconButton icon={close} tooltip="Temizle" onPressed={onCleared} />
    </span>
  );
  return (
    <FieldBox
      {...box}
      id={id}
      empty={!value && !hint}
      trailing={clear || (onPressed && <Icon path={arrowDropDown} className={classes.arrow} />)}
    >
      <button
        id={id}
        type="button"
        className={value ? classes.value : `${classes.value} ${classes.hint}`}
        {...closing}
        aria-haspopup="dialog"
        aria-labelledby={label && `${id}-label ${id}`}
        aria-describedby={error || note ? `${id}-note` : undefined}
        onClick={onPressed}
        data-key={dataKey}
      >
        <span>{value || hint}</span>
      </button>
    </FieldBox>
  );
}
