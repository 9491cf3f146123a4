import classes from './PlateWidget.module.css';

/** Of one letter in a monospace font, in em. */
const LETTER_WIDTH = 0.602;

interface PlateWidgetProps {
  plate: string;
  /** Of the letters. */
  size: number;
  /** Between them, in pixels at that size. */
  spacing?: number;
  /** Has a star above the country. */
  starred?: boolean;
  /** Not known yet: one like it keeps its place free. */
  coming?: boolean;
}

/** A Turkish number plate. In a narrow place its letters shrink. */
export function PlateWidget({ plate, size, spacing = 1.5, starred = false, coming = false }: PlateWidgetProps) {
  const gap = spacing / size;
  const width = plate.length * (LETTER_WIDTH + gap);
  return (
    <span
      className={starred ? classes.starred : classes.plate}
      style={{ fontSize: `${size / 16}rem`, visibility: coming ? 'hidden' : undefined }}
    >
      <span className={classes.place} style={{ width: `${width}em` }}>
        <span style={{ fontSize: `min(1em, 100cqi / ${width})`, letterSpacing: `${gap}em` }}>{plate}</span>
      </span>
    </span>
  );
}
