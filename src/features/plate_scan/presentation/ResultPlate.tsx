/*
 * Draws the plate character by character, with spaces as gaps and doubtful characters as buttons.
 * The caller holds the selection: a tap reports a position, and the pressed look follows from the
 * plate passed in.
 */
import type { CSSProperties } from 'react';
import type { CheckedPlate } from '../CheckedPlate';
import classes from './ResultPlate.module.css';

interface ResultPlateProps {
  plate: CheckedPlate;
  onSelect: (position: number) => void;
}

/** The plate as a plate. Its doubtful characters can be tapped. */
export function ResultPlate({ plate, onSelect }: ResultPlateProps) {
  const { display, foreign, country, suspicious, selected } = plate;
  // Two ways of counting: place includes spaces and serves as the key, position leaves them out
  // and is what suspicious, selected and onSelect use. In "34 ABC 123" the A has place 3 and
  // position 2, and the 1 has place 7 and position 5.
  const places = Array.from(display, (character, place) => ({
    place,
    character,
    position: display.slice(0, place).replaceAll(' ', '').length,
  }));
  return (
    <div className={classes.place}>
      <div
        className={classes.plate}
        style={{ '--characters': display.length } as CSSProperties}
        data-key="plate-result-plate"
      >
        <span className={classes.band}>{foreign ? country : 'TR'}</span>
        {places.map(({ place, character, position }) => {
          // A space has to be handled before the lookup in suspicious, because it shares its
          // position with the character after it. In "34 ABC 123" the first space has position 2,
          // like the A.
          if (character === ' ') return <span key={place} className={classes.gap} />;
          const dataKey = `plate-char-${position}`;
          if (!suspicious.has(position)) {
            return (
              <span key={place} data-key={dataKey}>
                {character}
              </span>
            );
          }
          return (
            <button
              key={place}
              type="button"
              className={classes.suspicious}
              aria-pressed={selected === position}
              aria-label={`Şüpheli karakter ${character}, düzeltmek için dokunun`}
              onClick={() => onSelect(position)}
              data-key={dataKey}
            >
              {character}
            </button>
          );
        })}
      </div>
    </div>
  );
}
