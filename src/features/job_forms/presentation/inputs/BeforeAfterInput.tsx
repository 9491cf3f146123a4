import { onlyObject } from '~/core/utils/json';
import { fieldLabel } from '../../fieldLabel';
import type { FieldInputProps } from './FieldInput';
import classes from './inputs.module.css';
import { NumberBox } from './NumberBox';

const SIDES = { before: 'Önce', after: 'Sonra' };

/** Two numbers side by side, or below each other where their names would be cut. */
export function BeforeAfterInput({ field, answer, onChanged }: FieldInputProps) {
  const numbers = onlyObject(answer) ?? {};
  const label = fieldLabel(field);
  const flexBasis = `${0.45 * label.length + 5}rem`;
  return (
    <div className={classes.pair}>
      {Object.entries(SIDES).map(([side, name]) => (
        <div key={side} style={{ flexBasis }}>
          <NumberBox
            field={field}
            label={`${label} · ${name}`}
            answer={numbers[side]}
            onChanged={(number) => onChanged({ ...numbers, [side]: number ?? null })}
          />
        </div>
      ))}
    </div>
  );
}
