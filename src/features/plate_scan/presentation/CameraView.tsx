/*
 * Lays out the scanner's screen: the picture at the bottom, then the guide, the controls and the
 * top bar over it. Whether a card is given decides most of it, since a card dims the surroundings
 * further and takes away the controls, the torch and the instruction. The view also reports its
 * own size to the scanner, which supplies the guide drawn here.
 */
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { useController } from '~/core/container';
import type { PlateScanMode } from '~/core/plate/PlateScanMode';
import type { Camera } from '~/platform/camera';
import { ProgressRing } from '~/ui/ProgressRing';
import { Text } from '~/ui/Text';
import type { PlateScanner } from '../PlateScanner';
import { AimingGuide } from './AimingGuide';
import { CameraPreview } from './CameraPreview';
import classes from './CameraView.module.css';
import { ScannerControls } from './ScannerControls';
import { ScannerTopBar } from './ScannerTopBar';
import { TorchButton } from './TorchButton';

/**
 * The record type demands a text for every mode, so a new mode won't compile without one.
 */
const instructions: Record<PlateScanMode, string> = {
  car: 'Plakayı çerçeveye hizalayın',
  motorcycle: 'Motosiklet plakasını çerçeveye alın',
  any: 'Araç ya da motosiklet plakası',
};

interface CameraViewProps {
  scanner: PlateScanner;
  camera: Camera;
  /** To confirm the plate that was read. */
  card: ReactNode;
  onManual: () => void;
  onClose: () => void;
}

export function CameraView({ scanner, camera, card, onManual, onClose }: CameraViewProps) {
  const { phase, automaticStill } = useController(scanner);
  const view = useRef<HTMLDivElement>(null);
  // Measured once before the first paint, then again whenever the box changes, such as when the
  // phone is turned. The observer is dropped when the view goes or gets another scanner.
  useLayoutEffect(() => {
    const box = view.current!;
    const measure = () => scanner.resize({ width: box.clientWidth, height: box.clientHeight });
    measure();
    const sizes = new ResizeObserver(measure);
    sizes.observe(box);
    return () => sizes.disconnect();
  }, [scanner]);
  return (
    <div ref={view} className={classes.view}>
      <CameraPreview scanner={scanner} camera={camera} />
      <AimingGuide guide={scanner.guide} dimmed={card ? 0.7 : 0.45} />
      {!card && <ScannerControls scanner={scanner} onManual={onManual} />}
      {(phase === 'capturing' || phase === 'gallery') && (
        <div className={classes.busy}>
          <ProgressRing />
          {phase === 'capturing' && automaticStill && <Text weight={700}>Net kare alınıyor — sabit tutun</Text>}
        </div>
      )}
      {card && <div className={classes.card}>{card}</div>}
      <ScannerTopBar overCamera title={card ? undefined : instructions[scanner.mode]} onClose={onClose}>
        {!card && <TorchButton scanner={scanner} />}
      </ScannerTopBar>
    </div>
  );
}
