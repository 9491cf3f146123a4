import { Chip } from '~/ui/Chip';
import classes from './VehicleExtraDetailsForm.module.css';

const ANSWERS = [
  { answer: true, label: 'Alındı' },
  { answer: false, label: 'Yok' },
];

interface ReceivedChoiceProps {
  label: string;
  value: boolean | undefined;
  onChanged: (value: boolean | undefined) => void;
}

/** Yes, no or nothing said: a second tap on the answer takes it back. */
export function ReceivedChoice({ label, value, onChanged }: ReceivedChoiceProps) {
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset cannot be laid out as a row
    <div className={classes.choice} role="group" aria-label={label}>
      <span>{label}</span>
      {ANSWERS.map(({ answer, label }) => (
        <Chip
          key={label}
          label={label}
          selected={answer === value}
          onTap={() => onChanged(answer === value ? undefined : answer)}
        />
      ))}
    </div>
  );
}
