import classes from './CentredProgress.module.css';
import { ProgressRing } from './ProgressRing';

/** All that a page shows while nothing is known yet. */
export function CentredProgress({ dataKey }: { dataKey?: string }) {
  return (
    <div className={classes.centre}>
      <ProgressRing dataKey={dataKey} />
    </div>
  );
}
