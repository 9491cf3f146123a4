/*
 * Shows the live camera picture and turns touches on it into focus and zoom. Positions are
 * measured against the picture's own box, and both gestures act only while the scanner is live.
 * The pinch start sits in a ref, as it changes nothing on screen, while the focus mark is state
 * because it is drawn.
 */
import { type CSSProperties, type MouseEvent, type TouchEvent, useLayoutEffect, useRef, useState } from 'react';
import { useController } from '~/core/container';
import type { Camera } from '~/platform/camera';
import type { PlateScanner } from '../PlateScanner';
import classes from './CameraPreview.module.css';
import { PlateBox } from './PlateBox';

/** How far two fingers are apart. */
function spread({ touches }: TouchEvent): number {
  const [one, other] = [touches[0], touches[1]];
  return one && other ? Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY) : 0;
}

/** What the camera sees, with the plate marked in it. A tap focuses, a pinch zooms. */
export function CameraPreview({ scanner, camera }: { scanner: PlateScanner; camera: Camera }) {
  const { phase, plate, frame, progress } = useController(scanner);
  const video = useRef<HTMLDivElement>(null);
  const pinch = useRef({ spread: 0, zoom: 1 });
  const [focus, setFocus] = useState<{ x: number; y: number; id: number }>();
  const live = phase === 'live';
  // The camera brings its own element, so it is put in by hand, before the browser paints, and
  // replaces that of an earlier camera.
  useLayoutEffect(() => video.current!.replaceChildren(camera.preview), [camera]);

  const tap = (event: MouseEvent) => {
    if (!live) return;
    const box = event.currentTarget.getBoundingClientRect();
    const [x, y] = [event.clientX - box.left, event.clientY - box.top];
    // The scanner gets fractions of the picture, while the mark below is placed in pixels.
    scanner.focusAt(x / box.width, y / box.height);
    setFocus({ x, y, id: event.timeStamp });
  };
  const beginPinch = (event: TouchEvent) => {
    // One finger gives a spread of 0, which the move handler ignores; a second finger starts the
    // measure anew.
    pinch.current = { spread: spread(event), zoom: scanner.zoom.state.current };
  };
  const movePinch = (event: TouchEvent) => {
    const start = pinch.current;
    if (live && start.spread > 0 && event.touches.length > 1) {
      // Reckoned from the start of the pinch, not the last move: zoom 2 with fingers going from
      // 100 to 150 pixels apart gives 3.
      scanner.zoom.choose((start.zoom * spread(event)) / start.spread);
    }
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: whoever can't see the picture has no use for its focus
    // biome-ignore lint/a11y/useKeyWithClickEvents: as above
    <div
      className={classes.picture}
      style={{ '--ratio': camera.size.width / camera.size.height } as CSSProperties}
      onClick={tap}
      onTouchStart={beginPinch}
      onTouchMove={movePinch}
      data-key="plate-preview"
    >
      <div ref={video} />
      {plate && frame && <PlateBox plate={plate} frame={frame} locked={phase === 'result'} progress={progress} />}
      {focus && <div key={focus.id} className={classes.focus} style={{ left: focus.x, top: focus.y }} />}
    </div>
  );
}
