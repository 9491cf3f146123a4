import type { ReactNode } from 'react';
import classes from './Chips.module.css';

/** Chips in as many lines as they need. */
export const Chips = ({ children }: { children: ReactNode }) => <div className={classes.chips}>{children}</div>;
