import { Rect, type Size } from '~/core/utils/Rect';
import classes from './PlateBox.module.css';

interface PlateBoxProps {
  plate: Rect;
  /** In which the plate was seen. */
  frame: Size;
  locked: boolean;
  /** How near the plate is to being settled, from 0 to 1. */
  progress: number;
}

/** Marks the plate in the camera's picture. */
export function PlateBox({ plate, frame, locked, progress }: PlateBoxProps) {
  const place = {
    left: `${(plate.left / frame.width) * 100}%`,
    top: `${(plate.top / frame.height) * 100}%`,
    width: `${(Rect.width(plate) / frame.width) * 100}%`,
    height: `${(Rect.height(plate) / frame.height) * 100}%`,
  };
  return (
    <div className={classes.place} style={place}>
      <div className={locked ? classes.locked : classes.box}>
        {!locked && <div className={classes.progress} style={{ width: `${progress * 100}%` }} />}
      </div>
    </div>
  );
}
