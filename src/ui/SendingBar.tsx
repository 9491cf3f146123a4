import { ProgressBar } from './ProgressBar';
import classes from './SendingBar.module.css';

/** Lies on the upper edge of a sheet or a dialog while what was entered there is on its way. */
export function SendingBar() {
  return (
    <div className={classes.edge}>
      <ProgressBar label="Gönderiliyor" />
    </div>
  );
}
