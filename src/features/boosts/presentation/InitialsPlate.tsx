import { plateInitials } from '../plateInitials';
import classes from './ShowcaseCard.module.css';

/** Stands in for the picture of a workshop that has none. */
export const InitialsPlate = ({ name }: { name: string }) => (
  <span className={classes.plateGround} data-key="initials-plate" aria-hidden>
    <span className={classes.plate}>{plateInitials(name)}</span>
  </span>
);
