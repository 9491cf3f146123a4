import classes from './PlateWidget.module.css';

/** Of one letter in a monospace font, in em. */
const LETTER_WIDTH = 0.602;

interface PlateWidgetProps {
  plate: string;
  /** Of the letters. */
  size: number;
}

/** A Turkish number plate. In a narrow place its letters shrink. */
export function PlateWidget({ plate, size }: PlateWidgetProps) {
  const spacing = 1.5 / size;
  const width = plate.length * (LETTER_WIDTH + spacing);
  return (
    <span className={classes.plate} style={{ fontSize: `${size / 16}rem` }}>
      <span className={classes.place} style={{ width: `${width}em` }}>
        <span style={{ fontSize: `min(1em, 100cqi / ${width})`, letterSpacing: `${spacing}em` }}>{plate}</span>
      </span>
    </span>
  );
}
