/*
 * Frames one step of the intake as a section with a numbered heading.
 */
import type { ReactNode } from 'react';
import classes from './IntakeStep.module.css';

interface IntakeStepProps {
  /** Where the step bar leads to. */
  id: string;
  /**
   * Shown as it is, so it counts from 1, while the step bar passes indexes from 0.
   */
  number: number;
  title: string;
  children: ReactNode;
}

export function IntakeStep({ id, number, title, children }: IntakeStepProps) {
  return (
    <section id={id} className={classes.step}>
      <h2 className={classes.header}>
        <span className={classes.badge}>{number}</span>
        {title}
      </h2>
      {children}
    </section>
  );
}
