/*
 * Takes a plate from the keyboard or the camera and opens the vehicle list with it as the query.
 * Both ways meet in one text controller and in `find`: the submit key and the arrow button call it
 * directly, while the camera button runs `scan`, which first writes the result into the field. The
 * scanner's code is loaded when it is asked for.
 */
import arrowForward from 'icon:arrow_forward';
import photoCamera from 'icon:photo_camera';
import search from 'icon:search';
import { useId } from 'react';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { TourKeys } from '~/shared/tours/TourKeys';
import { TourTarget } from '~/shared/tours/TourTarget';
import { Card } from '~/ui/Card';
import { useTextController } from '~/ui/form/useTextController';
import { IconButton } from '~/ui/IconButton';
import { Row } from '~/ui/Row';
import { showAppSnack } from '~/ui/showAppSnack';
import { TextField } from '~/ui/TextField';
import classes from './PlateSearchCard.module.css';

/** A whole plate fits between the icons, on a narrow phone and in large text too. */
const PLATE_STYLE = {
  fontSize: 'min(1rem, (100cqi - 52px - 0.75rem - var(--rv-target)) / 6.2)',
  fontWeight: 700,
  letterSpacing: '0.08em',
};

export function PlateSearchCard() {
  const context = useAppContext();
  const plate = useTextController();
  // The heading doubles as the field's label through `labelledBy`, which needs an id that is
  // unique on the page.
  const heading = useId();
  // The text is trimmed and encoded: " 34 ABC 123 " leads to `/vehicles?q=34%20ABC%20123`, and an
  // empty field to `/vehicles?q=`.
  const find = () => context.router.go(`/vehicles?q=${encodeURIComponent(plate.text.trim())}`);

  // The import is awaited inside, so a failed download rejects just as a failed scan does, and
  // `scan` handles both in one place.
  const openScanner = async () => {
    const { PlateScanFlow } = await import('~/features/plate_scan/PlateScanFlow');
    return PlateScanFlow.open(context, { field: plate });
  };
  const scan = async () => {
    // Shown here because the button calls `void scan()`, where nobody else would catch the
    // rejection.
    const result = await openScanner().catch((error) => showAppSnack(context, errorText(error), 'error'));
    // The page may be gone by the time the scanner is done, and then it must not navigate. A
    // result without a display text starts no search either.
    if (!context.mounted || !result?.display) return;
    // Has to come before `find`, which reads the plate from this controller and would otherwise
    // search for the old text.
    plate.text = result.display;
    find();
  };

  return (
    <Card padding={14}>
      <h2 id={heading} className={classes.title}>
        Plaka Ara
      </h2>
      <Row align="center" justify="end">
        <TourTarget tourKey={TourKeys.homePlateField}>
          <div className={classes.field}>
            <TextField
              controller={plate}
              hint="34 ABC 123"
              labelledBy={heading}
              icon={search}
              trailing={
                <TourTarget tourKey={TourKeys.homePlateCamera}>
                  <IconButton
                    icon={photoCamera}
                    tooltip="Kamerayla plaka okut"
                    onPressed={() => void scan()}
                    dataKey="dashboard-plate-scan"
                  />
                </TourTarget>
              }
              autoCapitalize="characters"
              suggestions={false}
              enterKeyHint="search"
              format={(text) => text.toUpperCase()}
              textStyle={PLATE_STYLE}
              onSubmitted={find}
            />
          </div>
        </TourTarget>
        <IconButton icon={arrowForward} tooltip="Plakayı ara" variant="filled" onPressed={find} />
      </Row>
    </Card>
  );
}
