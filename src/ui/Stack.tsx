import type { ReactNode } from 'react';
import classes from './Stack.module.css';

interface StackProps {
  children: ReactNode;
  gap?: number;
  hidden?: boolean;
}

/** Parts of a card or a form, one below the other. */
export const Stack = ({ children, gap = 8, hidden }: StackProps) => (
  <div className={classes.stack} style={{ gap }} hidden={hidden}>
    {children}
  </div>
);
