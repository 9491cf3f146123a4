import type { ReactNode } from 'react';
import { Parts } from '~/ui/Parts';
import classes from './garage.module.css';

/** One of the parts below each other on a vehicle's page. */
export function GarageSection({ title, children }: { title: string; children: ReactNode }) {
  return (
    <section className={classes.section}>
      <h2 className={classes.heading}>{title}</h2>
      <Parts>{children}</Parts>
    </section>
  );
}
