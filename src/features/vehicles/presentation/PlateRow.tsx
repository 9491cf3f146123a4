/*
 * Draws the plate field of a vehicle draft beside a button that reads the plate with the camera.
 * Typed and scanned plates end up in the same controller of the draft, so the rest of the form
 * need not know where a plate came from.
 */
import photoCamera from 'icon:photo_camera';
import pin from 'icon:pin';
import { checkPlate } from '~/core/plate/checkPlate';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { PhotoFillMark } from '~/features/vehicle_recognition/presentation/PhotoFillMark';
import { Button } from '~/ui/Button';
import { showAppSnack } from '~/ui/showAppSnack';
import { TextField } from '~/ui/TextField';
import type { VehicleDraft } from '../VehicleDraft';
import classes from './VehicleForm.module.css';

/** A whole plate fits beside the button, also on a narrow phone. */
const PLATE_STYLE = { fontSize: 'max(0.85rem, min(1.25rem, 4.4vw))', fontWeight: 800, letterSpacing: '0.08em' };

export function PlateRow({ draft }: { draft: VehicleDraft }) {
  const context = useAppContext();
  const { plate } = draft.texts;

  // The import stands inside the function, so the scanner's code is loaded with the first scan and
  // not with the form; later scans get the same module. The vehicle kind is read at that moment,
  // so a change made before the press counts.
  const openScanner = async () => {
    const { PlateScanFlow } = await import('~/features/plate_scan/PlateScanFlow');
    return PlateScanFlow.open(context, { vehicleKind: draft.choices.state.vehicleKind, field: plate });
  };
  const scanPlate = async () => {
    // One catch covers both a failed import and a failed scan. It is needed because the button
    // drops the promise, so nobody else would handle a rejection.
    const result = await openScanner().catch((error) => showAppSnack(context, errorText(error), 'error'));
    // The form may be gone when the scan ends, and a scan may end without a plate; in both cases
    // the field is left alone.
    if (!context.mounted || !result?.display) return;
    plate.enter(result.display);
    showAppSnack(context, `Plaka okundu: ${result.display}`, 'info');
  };

  return (
    <div className={classes.plate}>
      <TextField
        controller={plate}
        label="Plaka *"
        hint="34 ABC 123"
        icon={pin}
        autoCapitalize="characters"
        suggestions={false}
        textStyle={PLATE_STYLE}
        format={draft.groupPlate}
        validator={checkPlate}
        trailing={<PhotoFillMark controller={draft.photoFill} field="plate" />}
      />
      <Button variant="outlined" icon={photoCamera} onPressed={() => void scanPlate()}>
        Kameradan Oku
      </Button>
    </div>
  );
}
