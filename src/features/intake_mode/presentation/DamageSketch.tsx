import type { MouseEvent, ReactNode } from 'react';
import { clamp } from '~/core/utils/clamp';
import classes from './DamageSketch.module.css';
import { CarOutlinePainter, MotorcycleOutlinePainter } from './VehicleOutline';

interface DamageSketchProps {
  motorcycle?: boolean;
  /** Each in a `SketchMark`. */
  children?: ReactNode;
  /** Where the sketch was tapped, in parts of its width and height. */
  onTap?: (x: number, y: number) => void;
  dataKey?: string;
}

/** The vehicle from above, with the marks that lie on it. */
export function DamageSketch({ motorcycle = false, children, onTap, dataKey }: DamageSketchProps) {
  const tap = ({ currentTarget, clientX, clientY }: MouseEvent) => {
    const { left, top, width, height } = currentTarget.getBoundingClientRect();
    const part = (distance: number, length: number) => clamp(distance / length, 0, 1);
    onTap?.(part(clientX - left, width), part(clientY - top, height));
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: only who sees the sketch can point at a place on it
    // biome-ignore lint/a11y/useKeyWithClickEvents: as above
    <div className={classes.sketch} onClick={onTap && tap} data-key={dataKey}>
      {motorcycle ? <MotorcycleOutlinePainter /> : <CarOutlinePainter />}
      {children}
    </div>
  );
}

interface SketchMarkProps {
  x: number;
  y: number;
  children: ReactNode;
  dataKey?: string;
}

/** Lies with its centre on this point of the sketch. */
export function SketchMark({ x, y, children, dataKey }: SketchMarkProps) {
  return (
    <div className={classes.mark} style={{ left: `${x * 100}%`, top: `${y * 100}%` }} data-key={dataKey}>
      {children}
    </div>
  );
}
