/*
 * Draws the review as three fixed stages: received is always done, the middle one is current, and
 * approval is still ahead. Only the middle stage changes with the status.
 */
import check from 'icon:check';
import type { BusinessApplicationState } from '~/domain/entities/BusinessApplicationState';
import { Icon } from '~/ui/Icon';
import classes from './ApplicationStatusView.module.css';

export function ReviewTimeline({ application: { status, etaText } }: { application: BusinessApplicationState }) {
  // Any other status reads as a request for information, and the estimated time is then left out
  // even if there is one.
  const isPending = status === 'pending';
  return (
    <ol className={classes.timeline}>
      <li className={classes.done}>
        <span className={classes.mark}>
          <Icon path={check} size={14} />
        </span>
        <h3>Başvurun alındı</h3>
      </li>
      <li className={classes.current} aria-current="step">
        <span className={classes.mark} />
        <h3>{isPending ? 'Ekibimiz inceliyor' : 'Ekibimiz bir bilgi istedi'}</h3>
        {isPending && etaText && <p>{etaText}</p>}
      </li>
      <li>
        <span className={classes.mark} />
        <h3>Onay ve vitrinin yayında</h3>
      </li>
    </ol>
  );
}
