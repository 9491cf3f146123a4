import { onlyFlag } from '~/core/utils/json';
import { SegmentedButton } from '~/ui/SegmentedButton';
import { fieldLabel } from '../../fieldLabel';
import type { FieldInputProps } from './FieldInput';
import classes from './inputs.module.css';

const ANSWERS = [
  { value: true, label: 'Evet' },
  { value: false, label: 'Hayır' },
];

export function BooleanInput({ field, answer, onChanged }: FieldInputProps) {
  const label = fieldLabel(field);
  return (
    <>
      <p className={classes.label}>{label}</p>
      <SegmentedButton
        label={label}
        segments={ANSWERS}
        value={onlyFlag(answer)}
        onChanged={onChanged}
        onCleared={() => onChanged(undefined)}
      />
    </>
  );
}
