/*
 * Draws a numbered list of steps in which the open step alone shows its content and buttons. It
 * holds no state of its own: the parent passes the open index in and has to move it when
 * onContinue or onBack is called.
 */
import type { ReactNode } from 'react';
import { Button } from '~/ui/Button';
import { Row } from '~/ui/Row';
import classes from './WizardSteps.module.css';

interface WizardStepsProps {
  /** The index of the open one. */
  step: number;
  /**
   * Titles serve as the React keys of the list, so no two steps may share one.
   */
  steps: readonly { readonly title: string; readonly content: ReactNode }[];
  busy: boolean;
  /** Of the button that ends the last step. */
  lastLabel: string;
  /**
   * Called on the last step too, where only the label differs, so the parent tells by its index
   * whether to go on or to finish.
   */
  onContinue: () => void;
  /**
   * Cannot be called at index 0, where the button is left out.
   */
  onBack: () => void;
}

/** Steps below each other, of which one is open. */
export function WizardSteps({ step, steps, busy, lastLabel, onContinue, onBack }: WizardStepsProps) {
  return (
    <ol>
      {steps.map(({ title, content }, i) => (
        <li key={title} className={classes.step} aria-current={i === step ? 'step' : undefined}>
          <span className={i <= step ? classes.reached : classes.number} aria-hidden="true">
            {i + 1}
          </span>
          <h2 className={classes.title}>{title}</h2>
          {i === step && (
            <div className={classes.content}>
              {content}
              <Row>
                <Button busy={busy} onPressed={onContinue} dataKey={`pool-post-step-${step}`}>
                  {step === steps.length - 1 ? lastLabel : 'Devam'}
                </Button>
                {step > 0 && (
                  <Button variant="text" onPressed={onBack}>
                    Geri
                  </Button>
                )}
              </Row>
            </div>
          )}
        </li>
      ))}
    </ol>
  );
}
