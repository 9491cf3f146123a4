import { useEffect, useLayoutEffect, useRef } from 'react';
import { useController } from '~/core/container';
import { useIsCovered } from '~/core/router/useIsCovered';
import { useLatest } from '~/core/utils/useLatest';
import { platform } from '~/platform';
import type { Camera } from '~/platform/camera';
import { Button } from '~/ui/Button';
import type { QrScanner } from './QrScanner';
import classes from './QrScannerView.module.css';

interface QrScannerViewProps {
  scanner: QrScanner;
  /** Hears what the codes in sight hold, again and again for as long as they are. */
  onDetect: (texts: readonly string[]) => void;
  /** Where the code is that has to come into the frame. */
  hint: string;
  /** What to do where there is no camera to be had. */
  failure: string;
}

/** What the camera sees, with a frame for the code. The camera is on only for as long as somebody can see that. */
export function QrScannerView({ scanner, onDetect, hint, failure }: QrScannerViewProps) {
  const { camera, failed } = useController(scanner);
  const covered = useIsCovered();
  const detected = useLatest(onDetect);
  useEffect(() => {
    // A page that has ended is still there while it fades.
    if (covered !== false) return;
    const start = () => scanner.start(detected);
    const stop = () => scanner.stop();
    start();
    const ends = [platform.lifecycle.onHidden(stop), platform.lifecycle.onResumed(start), stop];
    return () => {
      for (const end of ends) end();
    };
  }, [scanner, covered]);

  if (failed) {
    return (
      <div className={classes.failure}>
        <p>{failure}</p>
        <Button variant="outlined" onPressed={() => void scanner.restart()} dataKey="qr-retry">
          Tekrar dene
        </Button>
      </div>
    );
  }
  return (
    <div className={classes.view}>
      {camera && <Preview camera={camera} />}
      <div className={classes.frame} />
      <p className={classes.hint}>{hint}</p>
    </div>
  );
}

function Preview({ camera }: { camera: Camera }) {
  const box = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => box.current!.replaceChildren(camera.preview), [camera]);
  return <div ref={box} className={classes.preview} />;
}
