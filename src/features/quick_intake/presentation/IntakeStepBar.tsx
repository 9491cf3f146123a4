/*
 * Draws the three steps as buttons, with a check mark on those that are done, and marks one as
 * current for screen readers.
 */
import check from 'icon:check';
import { Fragment } from 'react';
import { Icon } from '~/ui/Icon';
import classes from './IntakeStepBar.module.css';

/**
 * Matched to `done` by position, so both must have the same length and order.
 */
const LABELS = ['Plaka', 'Araç', 'Şikâyet'];

interface IntakeStepBarProps {
  /** Whether each of the three steps is done. */
  done: readonly boolean[];
  /**
   * Gets the index from 0: a tap on 'Araç' passes 1, though the button shows 2.
   */
  onStep: (index: number) => void;
}

/** How far the intake has come. A tap leads to the step. */
export function IntakeStepBar({ done, onStep }: IntakeStepBarProps) {
  const open = done.indexOf(false);
  // The first open step is current: [true, false, true] gives 1. With all done, indexOf returns -1
  // and the last step, 2, stays current.
  const current = open < 0 ? LABELS.length - 1 : open;
  return (
    <div className={classes.bar} data-key="intake-step-bar">
      {LABELS.map((label, i) => (
        <Fragment key={label}>
          {i > 0 && <span aria-hidden>·</span>}
          <button
            type="button"
            className={classes.step}
            data-done={done[i]}
            aria-label={`${i + 1}. adım: ${label}${done[i] ? ', tamam' : ''}`}
            aria-current={i === current ? 'step' : undefined}
            onClick={() => onStep(i)}
            data-key={`intake-step-${i}`}
          >
            <span className={classes.mark}>{done[i] ? <Icon path={check} size={16} /> : i + 1}</span>
            <span className={classes.label}>{label}</span>
          </button>
        </Fragment>
      ))}
    </div>
  );
}
