import { type BandBeside, foreignReadings, groupsOf, isHyphenated } from './foreignPlate';
import { PlateFormatter } from './PlateFormatter';
import type { PlateReading } from './PlateReading';
import { bestTurkish, isTurkishPlate } from './turkishPlate';

const LOOK_ALIKES = ['0ODQ', '1IL', '2Z', '4A', '5S', '6G', '7T', '8B'];

/** A code of one letter may be any letter, and "IR" is too easily read into a frame. */
const isStrongBand = (country = '') => country.length >= 2 && country !== 'IR';

function decide(lines: readonly string[], motorcycle: boolean, bandBeside: BandBeside): PlateReading | undefined {
  const turkish = bestTurkish(lines, { reversedPairs: motorcycle });
  const others = foreignReadings(lines, { bandBeside, twoLines: motorcycle });
  const banded = others.find((reading) => reading.country);
  if (!turkish) return banded ?? others[0];

  const { plate, fixedFrom, lineIndices, incomplete } = turkish;
  if (isStrongBand(banded?.country) && banded?.lineIndices.some((line) => lineIndices.includes(line))) {
    return { ...banded, countryDoubt: true };
  }
  const line = lineIndices.length === 1 ? lines[lineIndices[0]!]! : '';
  if (isHyphenated(line)) {
    const display = groupsOf(line).map(PlateFormatter.normalize).filter(Boolean).join(' ');
    return { plate, display, foreign: true, fixedFrom, lineIndices, incomplete: false, countryDoubt: true };
  }
  const display = PlateFormatter.display(plate);
  return { plate, display, foreign: false, fixedFrom, lineIndices, incomplete, countryDoubt: false };
}

/** Finds the plate in lines of recognised text. */
export const PlateTextExtractor = {
  isTurkishPlate,

  /** The Turkish plate in the lines, compact. */
  extractFromLines: (lines: readonly string[]): string | undefined => bestTurkish(lines)?.plate,

  /**
   * The plate in lines that stand close together, in reading order. `motorcycle` also reads plates on two lines,
   * whichever was recognised first. Without `bandBeside`, a country code belongs to the line that follows it.
   */
  read(
    lines: readonly string[],
    { bandBeside, motorcycle = false }: { bandBeside?: BandBeside; motorcycle?: boolean } = {},
  ): PlateReading | undefined {
    const filled = [...lines.keys()].filter((line) => lines[line]!.trim());
    const given = (indices: readonly number[]) => indices.map((index) => filled[index]!);
    const reading = decide(
      filled.map((line) => lines[line]!.trim()),
      motorcycle,
      (band, plateLines) => (bandBeside ? bandBeside(filled[band]!, given(plateLines)) : band + 1 === plateLines[0]),
    );
    return reading && { ...reading, lineIndices: given(reading.lineIndices) };
  },

  /** The characters that this one may have been on the plate. */
  alternativesFor(character: string): string[] {
    const read = character.toUpperCase();
    const group = LOOK_ALIKES.find((characters) => characters.includes(read)) ?? '';
    return [...group].filter((other) => other !== read);
  },
};
