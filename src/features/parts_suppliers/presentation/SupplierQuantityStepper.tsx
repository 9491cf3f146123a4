/*
 * Shows a number between two buttons that lower and raise it by one. It keeps no number itself: a
 * tap reports the wished value through `onChanged`, and the display changes when the parent passes
 * it back as `value`.
 */
import add from 'icon:add_circle';
import remove from 'icon:do_not_disturb_on';
import { IconButton } from '~/ui/IconButton';
import classes from './SupplierQuantityStepper.module.css';

interface SupplierQuantityStepperProps {
  /** Of what, for screen readers. */
  label: string;
  value: number;
  /**
   * The upper bound, itself allowed. With 3 of 3 just minus works; with 1 of 1 neither does.
   */
  maximum: number;
  onChanged: (value: number) => void;
  enabled?: boolean;
  keyPrefix: string;
}

/** How many pieces of a part: one at least, and no more than the supplier has. */
export function SupplierQuantityStepper({
  label,
  value,
  maximum,
  onChanged,
  enabled = true,
  keyPrefix,
}: SupplierQuantityStepperProps) {
  // Bounds are kept by disabling the buttons, not by clamping: a `value` of 5 with a maximum of 3
  // is shown as 5 and can only go down, to 4 first.
  return (
    <fieldset className={classes.stepper} aria-label={label}>
      <IconButton
        icon={remove}
        tooltip="Azalt"
        enabled={enabled && value > 1}
        onPressed={() => onChanged(value - 1)}
        dataKey={`${keyPrefix}-minus`}
      />
      <output className={classes.value} aria-label={`Adet ${value}`}>
        {value}
      </output>
      <IconButton
        icon={add}
        tooltip="Artır"
        enabled={enabled && value < maximum}
        onPressed={() => onChanged(value + 1)}
        dataKey={`${keyPrefix}-plus`}
      />
    </fieldset>
  );
}
