import classes from './BookingSettingsForm.module.css';

interface ProblemProps {
  /** Nothing is wrong without it. */
  text: string | undefined;
  dataKey: string;
}

/** Says beside a button why it did not do what it should. */
export function Problem({ text, dataKey }: ProblemProps) {
  if (!text) return null;
  return (
    <p className={classes.problem} role="alert" data-key={dataKey}>
      {text}
    </p>
  );
}
