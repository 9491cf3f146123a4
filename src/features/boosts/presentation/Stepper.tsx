import { SignalColor } from '~/core/theme/SignalColor';
import { AD_STEPS, type AdStage } from '~/domain/entities/AdSubmissionItem';
import classes from './Stepper.module.css';

interface StepperProps {
  stage: AdStage;
  /** Of a step that did not end as hoped. */
  accent: SignalColor;
}

/** How far an ad has come, from its draft to its end. */
export function Stepper({ stage: { step, note }, accent }: StepperProps) {
  const colorOf = (place: number) => {
    if (place > step) return undefined;
    return place === step && note ? accent : SignalColor.green;
  };
  return (
    <ol className={classes.steps}>
      {AD_STEPS.map((name, place) => {
        const label = place === step && note ? note : name;
        return (
          <li key={name} aria-current={place === step ? 'step' : undefined} data-ahead={place > step || undefined}>
            <span className={classes.bar} style={{ background: colorOf(place) }} />
            <span className={classes.label} title={label}>
              {label}
            </span>
          </li>
        );
      })}
    </ol>
  );
}
