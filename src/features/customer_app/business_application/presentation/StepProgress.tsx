/*
 * Shows how far a form of several steps has come, as bars and as a number. With step 1 and count
 * 3, the first two bars are marked and the text reads 2/3.
 */
import classes from './application.module.css';

interface StepProgressProps {
  title: string;
  /** From 0. */
  step: number;
  count: number;
}

export function StepProgress({ title, step, count }: StepProgressProps) {
  return (
    <div className={classes.progress}>
      <div className={classes.bars} aria-hidden>
        {Array.from({ length: count }, (_, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they never move
          <span key={i} className={i <= step ? classes.reached : undefined} />
        ))}
      </div>
      <div className={classes.stepTitle}>
        <h2>{title}</h2>
        <span>
          {step + 1}/{count}
        </span>
      </div>
    </div>
  );
}
