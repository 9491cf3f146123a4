import type { ReactNode } from 'react';
import classes from './NumberedStep.module.css';

interface NumberedStepProps {
  /** Where the step bar leads to. */
  id: string;
  number: number;
  title: string;
  children: ReactNode;
}

export function NumberedStep({ id, number, title, children }: NumberedStepProps) {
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
