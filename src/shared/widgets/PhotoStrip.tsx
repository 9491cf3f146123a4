import type { ReactNode } from 'react';
import classes from './PhotoStrip.module.css';

interface PhotoStripProps<T> {
  photos: readonly T[];
  /** Draws one of them. */
  children: (photo: T) => ReactNode;
  width: number;
  height: number;
  onPressed: (index: number) => void;
  keyOf?: (photo: T) => string;
  dataKey: string;
}

/** Photos in a line across the whole page, each of which opens. */
export function PhotoStrip<T>({ photos, children, width, height, onPressed, keyOf, dataKey }: PhotoStripProps<T>) {
  return (
    <ul className={classes.strip} data-key={dataKey}>
      {photos.map((photo, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: not every photo has an id, and their places never change
        <li key={i}>
          <button
            type="button"
            className={classes.photo}
            style={{ width, height }}
            aria-label={`Fotoğraf ${i + 1} / ${photos.length}`}
            onClick={() => onPressed(i)}
            data-key={keyOf?.(photo)}
          >
            {children(photo)}
          </button>
        </li>
      ))}
    </ul>
  );
}
