import classes from './Divider.module.css';

/** A thin line in the middle of `height`. */
export function Divider({ height = 16 }: { height?: number }) {
  return <hr className={classes.divider} style={{ margin: `${(height - 1) / 2}px 0` }} />;
}
