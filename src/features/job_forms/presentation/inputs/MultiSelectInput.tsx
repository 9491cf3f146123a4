import { listOf, onlyText } from '~/core/utils/json';
import { Chip } from '~/ui/Chip';
import { Chips } from '~/ui/Chips';
import { kDamageMapCodes, supportsDamageMap } from '../../damageMap';
import { fieldLabel } from '../../fieldLabel';
import { DamageMap } from '../DamageMap';
import type { FieldInputProps } from './FieldInput';
import classes from './inputs.module.css';

/** Chips; what can be shown on a drawing of the car is chosen there. */
export function MultiSelectInput({ field, answer, onChanged }: FieldInputProps) {
  const { code, options } = field;
  const chosen = listOf(answer, onlyText);
  const toggle = (value: string) =>
    onChanged(chosen.includes(value) ? chosen.filter((other) => other !== value) : [...chosen, value]);

  const hasMap = supportsDamageMap(options.map(({ value }) => value));
  const isOnMap = ({ value }: { value: string }) => hasMap && kDamageMapCodes.has(value);
  const panels = options.filter(isOnMap).map(({ value, label }) => [value, label] as const);
  return (
    <>
      <p className={classes.label}>{fieldLabel(field)}</p>
      {hasMap && (
        <div className={classes.map}>
          <DamageMap labels={new Map(panels)} selected={new Set(chosen)} onToggle={toggle} keyPrefix={code} />
        </div>
      )}
      <Chips>
        {options
          .filter((option) => !isOnMap(option))
          .map(({ value, label }) => (
            <Chip key={value} label={label} selected={chosen.includes(value)} onTap={() => toggle(value)} />
          ))}
      </Chips>
    </>
  );
}
