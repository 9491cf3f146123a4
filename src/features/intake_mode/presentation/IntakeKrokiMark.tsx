import priorityHigh from 'icon:priority_high';
import { Icon } from '~/ui/Icon';
import classes from './IntakeKrokiMark.module.css';

/** Damage, on the sketch of the vehicle. */
export const IntakeKrokiMark = () => (
  <span className={classes.mark}>
    <Icon path={priorityHigh} size={14} />
  </span>
);
