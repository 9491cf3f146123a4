import { onlyObject } from '~/core/utils/json';
import { fieldLabel } from '../../fieldLabel';
import type { FieldInputProps } from './FieldInput';
import classes from './inputs.module.css';
import { NumberBox } from './NumberBox';

export function MeasureTableInput({ field, answer, onChanged }: FieldInputProps) {
  const numbers = onlyObject(answer) ?? {};
  return (
    <>
      <p className={classes.label}>{fieldLabel(field)}</p>
      <div className={classes.numbers}>
        {field.rows.map(({ value, label }) => (
          <div key={value}>
            <NumberBox
              field={field}
              label={label}
              answer={numbers[value]}
              onChanged={(number) => onChanged({ ...numbers, [value]: number ?? null })}
              dataKey={`jf-${field.code}-${value}`}
            />
          </div>
        ))}
      </div>
    </>
  );
}
