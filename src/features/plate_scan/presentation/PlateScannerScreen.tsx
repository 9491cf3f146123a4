/*
 * Connects the scanner's state to what is on the screen and ends the layer with an outcome. It
 * chooses between the camera view and the plain view, and gives both the same card and actions.
 * Corrections on the card go to the scanner through check, and the card is drawn from the
 * scanner's checked plate.
 */
import { useEffect } from 'react';
import { useController } from '~/core/container';
import type { PlateScanResult } from '~/core/plate/PlateScanResult';
import { useLayer } from '~/core/router';
import { useIsCovered } from '~/core/router/useIsCovered';
import { Scaffold } from '~/ui/Scaffold';
import type { PlateScanner, ScanPhase } from '../PlateScanner';
import { CameraView } from './CameraView';
import { EdgeSwipeToClose } from './EdgeSwipeToClose';
import { PlainView } from './PlainView';
import { PlateResultCard } from './PlateResultCard';

/**
 * Phases that keep the camera's picture if there is a camera. Without one, even these use
 * PlainView: a photo from the gallery then shows its progress there.
 */
const ON_CAMERA: readonly ScanPhase[] = ['live', 'capturing', 'gallery', 'result'];

/** The plate, or that the user would rather type it. */
export type ScanOutcome = PlateScanResult | 'byHand';

/** Reads a number plate with the camera, or else from a photo. Ends with none when the user goes back. */
export function PlateScannerScreen({ scanner }: { scanner: PlateScanner }) {
  const { camera, phase, checked, suggestions } = useController(scanner);
  const { close, dismiss } = useLayer<ScanOutcome>();
  const covered = useIsCovered();
  // Tells the scanner when another page lies over this one and when it is gone. Both comparisons
  // are strict, so while the state of covering is neither true nor false, the scanner is told
  // nothing.
  useEffect(() => {
    if (covered === true) scanner.cover('page');
    if (covered === false) scanner.uncover('page');
  }, [scanner, covered]);
  // Typing by hand closes with a value of its own, so the opener can tell it from going back,
  // which dismisses without an outcome.
  const actions = { onManual: () => close('byHand'), onClose: dismiss };
  const card = checked && (
    <PlateResultCard
      plate={checked}
      onChanged={(plate) => scanner.check(plate)}
      onAccept={close}
      onRetryCloser={() => scanner.restart({ closeRange: true })}
      onRescan={() => scanner.restart()}
      onManual={actions.onManual}
      suggestions={suggestions}
    />
  );
  return (
    <EdgeSwipeToClose onClose={dismiss}>
      {camera && ON_CAMERA.includes(phase) ? (
        <Scaffold>
          <CameraView scanner={scanner} camera={camera} card={card} {...actions} />
        </Scaffold>
      ) : (
        <PlainView scanner={scanner} phase={phase} card={card} {...actions} />
      )}
    </EdgeSwipeToClose>
  );
}
