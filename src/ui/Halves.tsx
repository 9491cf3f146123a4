import type { ReactNode } from 'react';
import classes from './Halves.module.css';

/** Fields in pairs, side by side where there is room for two. */
export const Halves = ({ children }: { children: ReactNode }) => <div className={classes.halves}>{children}</div>;
