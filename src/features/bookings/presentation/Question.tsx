/*
 * Groups an answer under a heading that also names the section for screen readers.
 */
import { type ReactNode, useId } from 'react';
import classes from './BookingSettingsForm.module.css';

interface QuestionProps {
  title: string;
  /** Whatever answers it. */
  children: ReactNode;
}

export function Question({ title, children }: QuestionProps) {
  // Differs for each instance, so that several questions on one page don't share a heading id.
  const id = useId();
  return (
    <section className={classes.question} aria-labelledby={id}>
      <h2 id={id} className={classes.heading}>
        {title}
      </h2>
      {children}
    </section>
  );
}
