import type { ReactNode } from 'react';
import classes from './Stack.module.css';

interface StackProps {
  children: ReactNode;
  gap?: number;
  hidden?: boolean;
  dataKey?: string;
}

/** Parts of a card or a form, one below the other. */
export const Stack = ({ children, gap = 8, hidden, dataKey }: StackProps) => (
  <div className={classes.stack} style={{ gap }} hidden={hidden} data-key={dataKey}>
    {children}
  </div>
);
