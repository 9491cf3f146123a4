/*
 * Shows whether the draft has a location yet and lets the applicant take it, or take it again,
 * through draft.locate(). The button is disabled while the draft is locating, so a second request
 * can't be started from here in the meantime.
 */
import myLocation from 'icon:my_location';
import { useController } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { ProgressRing } from '~/ui/ProgressRing';
import type { ApplicationDraft } from '../ApplicationDraft';
import classes from './application.module.css';

/** Takes the place that customers will be led to. */
export function LocationCard({ draft }: { draft: ApplicationDraft }) {
  const { location, locating, fieldErrors } = useController(draft);
  // The card has room for one message: when both coordinates are refused, the one for lat is
  // shown, and the one for lng appears only without it.
  const error = fieldErrors.lat ?? fieldErrors.lng;
  // Stays undefined without a location, which leaves the border uncoloured. An error outranks it,
  // so a location that was refused is not shown in green.
  const goodBorder = location && SignalColor.green;
  return (
    <Card padding={14} borderColor={error ? rvTokens.dangerText : goodBorder} dataKey="app-location">
      <div className={classes.place}>
        <span className={location ? classes.pin : `${classes.pin} ${classes.noPlace}`} aria-hidden>
          <b>R</b>
        </span>
        <div>
          <h3>{location ? 'Konumun alındı' : 'Dükkânın konumu'}</h3>
          <p>
            {location
              ? 'Müşteriler yol tarifini bu noktaya alır. Dükkânda değilsen dükkâna gidince yeniden al.'
              : 'Dükkânındayken konumunu al; müşteri seni nokta atışı bulsun.'}
          </p>
        </div>
      </div>
      <Button
        variant="outlined"
        icon={locating ? <ProgressRing size={16} stroke={2} color="currentColor" /> : myLocation}
        enabled={!locating}
        onPressed={() => void draft.locate()}
        dataKey="app-locate"
      >
        {location ? 'Yeniden al' : 'Konumumu al'}
      </Button>
      {error && (
        <p className={classes.error} role="alert">
          {error}
        </p>
      )}
    </Card>
  );
}
