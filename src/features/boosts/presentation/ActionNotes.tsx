/*
 * Lays out the notes that belong to a package's order button, from the action that resolveAction
 * worked out. A hint comes first, then the reason with buttons that lead to a remedy, then the
 * note about missing points. Nothing is decided here beyond which parts are present.
 */
import info from 'icon:info';
import { useRouter } from '~/core/router';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import { Note } from '~/ui/Note';
import { useReadinessActions } from '../readinessActions';
import type { ActionSpec } from '../resolveAction';
import classes from './Boosts.module.css';

/** Why the package can't be ordered and what helps, or when the ad would begin. */
export function ActionNotes({ code, action }: { code: string; action: ActionSpec }) {
  const router = useRouter();
  const { saving, openReadinessAction } = useReadinessActions();
  // shortfallNote is used twice: inside the reason it brings the button to earn points, and below
  // it is shown as text. Both buttons sit within the reason, so missing or shortfallNote without a
  // reason shows no button.
  const { hint, reason, missing, shortfallNote } = action;
  return (
    <>
      {hint && <Note dataKey={`boost-hint-${code}`}>{hint}</Note>}
      {reason && (
        <div className={classes.why}>
          <Icon path={info} size={18} />
          <p data-key={`boost-reason-${code}`}>{reason}</p>
          {shortfallNote && (
            <Button
              variant="text"
              onPressed={() => void router.push('/referrals')}
              dataKey={`boost-earn-points-${code}`}
            >
              Puan kazan
            </Button>
          )}
          {missing && (
            <Button
              variant="text"
              busy={saving}
              onPressed={() => openReadinessAction(missing)}
              dataKey={`boost-fix-${code}`}
            >
              Eksikleri tamamla
            </Button>
          )}
        </div>
      )}
      {shortfallNote && (
        <Note faint dataKey={`boost-manual-hint-${code}`}>
          {shortfallNote}
        </Note>
      )}
    </>
  );
}
