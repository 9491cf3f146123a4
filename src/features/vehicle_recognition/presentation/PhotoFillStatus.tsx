/*
 * Shows the controller's state below the fill button: progress while a run is busy, afterwards its
 * message, and chips for the other vehicles it may be. Tapping a chip goes back to the controller
 * through pickCandidate, and the changed state renders this again. The tour is mounted from here
 * too, once there is something to confirm.
 */
import info from 'icon:info';
import wandStars from 'icon:wand_stars';
import warning from 'icon:warning';
import { useController } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { joined } from '~/core/utils/joined';
import { useTour } from '~/features/tours/useTour';
import { TourKeys } from '~/shared/tours/TourKeys';
import { TourTarget } from '~/shared/tours/TourTarget';
import { Chip } from '~/ui/Chip';
import { Icon } from '~/ui/Icon';
import { ProgressRing } from '~/ui/ProgressRing';
import { type PhotoFillState, UNSURE, type VehiclePhotoFillController } from '../VehiclePhotoFillController';
import classes from './PhotoFillStatus.module.css';

interface PhotoFillStatusProps {
  controller: VehiclePhotoFillController;
  /** Whether the candidates can be tapped. */
  enabled: boolean;
}

/** What came of the photo, and what else the vehicle may be. */
export function PhotoFillStatus({ controller, enabled }: PhotoFillStatusProps) {
  const state = useController(controller);
  const { busy, candidates, filled } = state;
  // While busy, the progress text takes the place of whatever message an earlier run left.
  const text = busy ? 'Araç tanınıyor…' : state.message;
  // Candidates alone are enough to show the block, even without a text.
  if (!text && candidates.length === 0) return null;
  // Compares the text itself, so a low-confidence run with some other message is not styled as
  // unsure.
  const isUnsure = !busy && !state.isError && state.lowConfidence && text === UNSURE;
  // One non-empty filled value will do: a brand with no candidates counts, while no candidates and
  // nothing filled does not.
  const hasSuggestions = !busy && !state.isError && (candidates.length > 0 || Object.values(filled).some(Boolean));
  // An error shares the warning colour, but only the unsure text is also bold and gets the warning
  // icon.
  const isWarning = isUnsure || (state.isError && !busy);
  return (
    <TourTarget tourKey={TourKeys.recognitionConfirm}>
      <div className={classes.status}>
        {hasSuggestions && <Tour />}
        {text && (
          <p
            className={classes.line}
            style={{ color: isWarning ? rvTokens.warningText : rvTokens.textSecondary }}
            role="status"
            data-key="photo-fill-status"
          >
            {busy ? <ProgressRing size={14} stroke={2} /> : <StatusIcon isUnsure={isUnsure} isError={state.isError} />}
            <span style={{ fontWeight: isUnsure ? 700 : undefined }}>{text}</span>
          </p>
        )}
        {candidates.length > 0 && (
          <>
            <p className={classes.title}>Şunlardan biri olabilir:</p>
            <div className={classes.candidates} data-key="photo-fill-candidates">
              {candidates.map((candidate, i) => (
                <Chip
                  key={`${candidate.brand} ${candidate.model}`}
                  label={joined([candidate.brand, candidate.model], ' ')}
                  onTap={() => controller.pickCandidate(candidate)}
                  enabled={enabled}
                  dataKey={`photo-fill-candidate-${i}`}
                />
              ))}
            </div>
          </>
        )}
      </div>
    </TourTarget>
  );
}

/** Begins once there is something to confirm. */
function Tour() {
  // The hook sits in a component of its own because hooks must not be called conditionally;
  // mounting the component is what makes the tour conditional.
  useTour('vehicleRecognition');
  return null;
}

function StatusIcon({ isUnsure, isError }: { isUnsure: boolean } & Pick<PhotoFillState, 'isError'>) {
  // Used only when the recognition is not unsure; the warning icon takes precedence below.
  const other = isError ? info : wandStars;
  return (
    <span className={classes.icon} data-key={isUnsure ? 'photo-fill-low' : undefined}>
      <Icon path={isUnsure ? warning : other} size={16} />
    </span>
  );
}
