/*
 * Puts the hint, zoom, shutter, gallery and typing by hand below the camera's picture. The texts
 * and enabled states follow from three sources that are watched separately: the scanner, its
 * reader's loading and its zoom. Presses go straight to the scanner or its zoom, except typing by
 * hand, which the caller handles.
 */
import photoLibrary from 'icon:photo_library';
import zoomIn from 'icon:zoom_in';
import { useController } from '~/core/container';
import { SignalColor } from '~/core/theme/SignalColor';
import { Button } from '~/ui/Button';
import { Chip } from '~/ui/Chip';
import { Row } from '~/ui/Row';
import type { PlateScanner } from '../PlateScanner';
import { ScanHint } from '../ScanHint';
import classes from './ScannerControls.module.css';

interface ScannerControlsProps {
  scanner: PlateScanner;
  onManual: () => void;
}

export function ScannerControls({ scanner, onManual }: ScannerControlsProps) {
  const { phase, hint } = useController(scanner);
  // While this is set, it replaces the hint and the shutter is disabled, since a picture could not
  // be read yet. The gallery button depends on the live phase alone.
  const loading = useController(scanner.readerLoading);
  const { current } = useController(scanner.zoom);
  // Outside the live phase both the shutter and the gallery are disabled, so a second picture
  // cannot be started from here during a capture.
  const live = phase === 'live';
  return (
    <div className={classes.controls}>
      {/* Nobody wants to hear each percent. */}
      <p className={classes.hint} role="status" aria-busy={loading !== undefined} data-key="plate-hint">
        {loading ?? ScanHint[hint].label}
      </p>
      <ZoomChips scanner={scanner} />
      <div className={classes.row} data-keep-clear>
        <Button variant="text" onPressed={onManual} dataKey="plate-manual">
          Elle yaz
        </Button>
        <button
          type="button"
          className={classes.shutter}
          aria-label="Elle çek"
          disabled={!live || loading !== undefined}
          onClick={() => scanner.capture()}
          data-key="plate-shutter"
        />
        <div className={classes.gallery}>
          <Button
            variant="text"
            icon={photoLibrary}
            enabled={live}
            onPressed={() => scanner.pickFromGallery()}
            dataKey="plate-gallery"
          >
            Galeriden
          </Button>
          {`${current.toFixed(1)}x`}
        </div>
      </div>
      <p className={classes.privacy}>Plaka cihazda okunur; görüntü gönderilmez, saklanmaz.</p>
    </div>
  );
}

/**
 * The level of the 2x chip and of the suggestion button. Both are left out if the camera's maximum
 * is below it.
 */
const NEAR = 2;
/** From here on, the plate would hardly grow. */
const NEAR_ENOUGH = 1.9;

/**
 * This watches the zoom but reads the hint from the scanner's state as it renders. A new hint gets
 * here through the render of ScannerControls, which watches the scanner.
 */
function ZoomChips({ scanner: { zoom, state } }: { scanner: PlateScanner }) {
  const { current, max } = useController(zoom);
  // Zoom levels rarely land exactly on a chip, so a chip counts as selected within 0.15 of its
  // level. At 1.9 the 2x chip is selected, as the distance is 0.1; at 1.8 it is not.
  const chip = (label: string, level: number) => (
    <Chip label={label} selected={Math.abs(current - level) <= 0.15} onTap={() => zoom.choose(level)} />
  );
  // The suggestion also needs the hint moveCloser and a zoom below NEAR_ENOUGH: it shows at 1.8,
  // but no longer at 1.9.
  const canGoNear = max >= NEAR;
  return (
    <Row justify="center">
      {chip('1x', zoom.baseline)}
      {canGoNear && chip('2x', NEAR)}
      {canGoNear && state.hint === 'moveCloser' && current < NEAR_ENOUGH && (
        <Button
          icon={zoomIn}
          color={SignalColor.orange}
          onPressed={() => zoom.choose(NEAR)}
          dataKey="plate-zoom-suggest"
        >
          Yakınlaştır
        </Button>
      )}
    </Row>
  );
}
