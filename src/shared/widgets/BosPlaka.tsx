import { BreathingIdle } from '~/core/theme/motion/BreathingIdle';
import classes from './BosPlaka.module.css';

/** A plate without a number, for lists that have no vehicles yet. */
export function BosPlaka({ width = 132 }: { width?: number }) {
  return (
    <BreathingIdle>
      <div className={classes.plate} style={{ fontSize: width }} aria-hidden>
        <i />
        <i />
        <i />
      </div>
    </BreathingIdle>
  );
}
