/*
 * Shows a picture with its crop and blackout marks, and lets a pointer draw a new rectangle on it.
 * Pointer positions are turned into areas measured as fractions of the canvas, so the marks keep
 * their place at any display size. The drag in progress is local state; a finished area goes to
 * onDrawn, and the owner of the marks decides what becomes of it.
 */
import { type CSSProperties, type PointerEvent, useState } from 'react';
import type { Point } from '~/core/utils/Rect';
import { useTemporaryFile } from '~/platform/useTemporaryFile';
import { CentredProgress } from '~/ui/CentredProgress';
import type { JobPoolPhotoEditResult } from '../JobPoolPhotoEditResult';
import { NormRect } from '../NormRect';
import classes from './JobPoolPhotoEditor.module.css';

export type PhotoMarks = JobPoolPhotoEditResult;

interface PhotoCanvasProps {
  picture: Blob;
  marks: PhotoMarks;
  /** What a finger on the picture draws: an area to cover, or else the one to keep. */
  drawsBlackout: boolean;
  /**
   * Called once at the end of a drag, and only if NormRect.isMeant accepts the area.
   */
  onDrawn: (area: NormRect) => void;
}

/** Where the finger went down, and how far it has come. */
interface Drag {
  /**
   * Kept in viewport coordinates, like clientX and clientY, and made relative to the canvas only
   * when the area is computed.
   */
  readonly from: Point;
  readonly area: NormRect;
}

/**
 * Turns fractions into percentages of the canvas. An area from left 0.25 to right 0.75 gets left
 * 25% and width 50%.
 */
const placeOf = ({ left, top, right, bottom }: NormRect): CSSProperties => ({
  left: `${left * 100}%`,
  top: `${top * 100}%`,
  width: `${(right - left) * 100}%`,
  height: `${(bottom - top) * 100}%`,
});

/** The picture as large as there is room, with all marks on it. */
export function PhotoCanvas({ picture, marks, drawsBlackout, onDrawn }: PhotoCanvasProps) {
  const { address } = useTemporaryFile(async () => picture);
  const [ratio, setRatio] = useState<number>();
  const [drag, setDrag] = useState<Drag>();
  // Has to stay below the hooks, since React needs the same hooks in the same order on every
  // render.
  if (!address) return <CentredProgress />;

  // Rebuilds the whole area from the starting point on every event. With the canvas at left 100, a
  // pointer at clientX 150 lies at x 50, and fromCorners gets the box to relate that to its size.
  const drawFrom = (from: Point, { currentTarget, clientX, clientY }: PointerEvent) => {
    const box = currentTarget.getBoundingClientRect();
    const onPicture = ({ x, y }: Point) => ({ x: x - box.left, y: y - box.top });
    const area = NormRect.fromCorners(onPicture(from), onPicture({ x: clientX, y: clientY }), box);
    setDrag({ from, area });
  };
  const begin = (event: PointerEvent) => {
    // Accepts the primary button or a touch, and ignores a further press while a drag is under
    // way.
    if (event.button !== 0 || drag) return;
    // With the pointer captured, move and up events still arrive here when the finger leaves the
    // canvas. Without it, a drag that ends outside would never finish.
    event.currentTarget.setPointerCapture(event.pointerId);
    drawFrom({ x: event.clientX, y: event.clientY }, event);
  };
  const move = (event: PointerEvent) => drag && drawFrom(drag.from, event);
  // Reading drag after setDrag is fine, because this closure still holds the value from its
  // render.
  const end = () => {
    setDrag(undefined);
    if (drag && NormRect.isMeant(drag.area)) onDrawn(drag.area);
  };
  // The ratio is 4:3 until the image has loaded and reports its natural size. A cancelled pointer
  // clears the drag without calling onDrawn, so an interrupted gesture leaves no mark.
  return (
    <div className={classes.room}>
      <div
        className={classes.canvas}
        style={{ '--ratio': ratio ?? 4 / 3 } as CSSProperties}
        role="img"
        aria-label="Fotoğraf"
        data-key="pool-photo-canvas"
        onPointerDown={begin}
        onPointerMove={move}
        onPointerUp={end}
        onPointerCancel={() => setDrag(undefined)}
      >
        <img
          src={address}
          alt=""
          draggable={false}
          onLoad={({ currentTarget: { naturalWidth, naturalHeight } }) => setRatio(naturalWidth / naturalHeight)}
        />
        {marks.crop && <span className={classes.crop} style={placeOf(marks.crop)} />}
        {marks.blackouts.map((area, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two may cover the same
          <span key={i} className={classes.blackout} style={placeOf(area)} data-key="pool-photo-blackout" />
        ))}
        {drag && <span className={drawsBlackout ? classes.covering : classes.cropping} style={placeOf(drag.area)} />}
      </div>
    </div>
  );
}
