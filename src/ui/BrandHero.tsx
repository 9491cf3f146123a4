import classes from './BrandHero.module.css';

/** A car on the lift, under the lamp of the hall. Made for dark grounds. */
export function BrandHero({ size }: { size: number }) {
  return <div className={classes.drawing} style={{ width: size }} />;
}
