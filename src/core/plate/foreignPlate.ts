import { PlateCountries } from './PlateCountries';
import { PlateFormatter } from './PlateFormatter';
import type { PlateReading } from './PlateReading';
import { hasTurkishForm, isPartOfTurkishPlate } from './turkishPlate';

/** Tells whether the line of a country code, the band, stands beside the lines of a plate. */
export type BandBeside = (bandLine: number, plateLines: readonly number[]) => boolean;

const MOST_GROUPS = 5;
const LONGEST_HALF = 5;

const NOT_ON_PLATES = /[a-zçğıöşü.,:;/@#&()+*=]/;
const BETWEEN_GROUPS = /[\s\-·•_]+/;
const GROUP = /^[A-Z0-9]+$/;
const HYPHENATED = /[A-Za-z0-9]\s*-\s*[A-Za-z0-9]/;
const LONG_NUMBER = /\d{6}/;
/** Letters and digits, but no word. */
const FOREIGN = /^(?=.*[A-Z])(?=.*\d)(?!.*[A-Z]{5}).{4,10}$/;

/** Turkish plates have no hyphens. */
export const isHyphenated = (line: string): boolean => HYPHENATED.test(line);

export const groupsOf = (line: string): string[] => line.split(BETWEEN_GROUPS).filter(Boolean);

/** The country whose code the text is. Turkey's own stands beside Turkish plates and says nothing new. */
function foreignCode(text: string): string | undefined {
  const code = PlateCountries.normalizeCode(text);
  return code === 'TR' ? undefined : code;
}

/** The country code that was read in one line with its plate: "PL WX 12345". */
function codeInFront([first = '', ...rest]: readonly string[]): string | undefined {
  const plate = rest.join('');
  const standsApart = rest.length >= 3 || (rest.length === 2 && first.length >= 2);
  return standsApart && FOREIGN.test(plate) && !LONG_NUMBER.test(plate) ? foreignCode(first) : undefined;
}

function readForeign(text: string, lineIndices: readonly number[], band: string | undefined): PlateReading | undefined {
  const written = groupsOf(text);
  if (NOT_ON_PLATES.test(text) || written.length > MOST_GROUPS || !written.every((group) => GROUP.test(group))) {
    return undefined;
  }
  const code = codeInFront(written);
  const groups = code ? written.slice(1) : written;
  const country = code ?? band;
  const plate = groups.join('');
  const surelyForeign = country !== undefined || isHyphenated(text);
  const display = groups.join(' ');
  const reading = { plate, display, country, fixedFrom: new Map(), lineIndices, countryDoubt: false };
  if (!surelyForeign && isPartOfTurkishPlate(plate)) return { ...reading, foreign: false, incomplete: true };
  if (groups.some((group) => LONG_NUMBER.test(group)) || !FOREIGN.test(plate)) return undefined;
  return surelyForeign || !hasTurkishForm(plate) ? { ...reading, foreign: true, incomplete: false } : undefined;
}

/**
 * What the lines hold besides complete Turkish plates, the most plausible first: foreign plates, and Turkish ones of
 * which a part is missing.
 */
export function foreignReadings(
  lines: readonly string[],
  { bandBeside, twoLines }: { bandBeside: BandBeside; twoLines: boolean },
): PlateReading[] {
  const codes = lines.map(foreignCode);
  const read = (...plateLines: number[]) => {
    const band = codes.find((code, line) => code && !plateLines.includes(line) && bandBeside(line, plateLines));
    return readForeign(plateLines.map((line) => lines[line]).join(' '), plateLines, band);
  };
  const isHalf = (line: number) => !codes[line] && PlateFormatter.normalize(lines[line]!).length <= LONGEST_HALF;

  const found = lines.map((_, line) => (codes[line] ? undefined : read(line)));
  for (let line = 0; twoLines && line + 1 < lines.length; line++) {
    if (isHalf(line) && isHalf(line + 1)) found.push(read(line, line + 1));
  }
  return found
    .filter((reading) => reading !== undefined)
    .sort(
      (a, b) =>
        Number(a.incomplete) - Number(b.incomplete) ||
        b.plate.length - a.plate.length ||
        a.lineIndices.length - b.lineIndices.length,
    );
}
