import { PlateCountries } from '~/core/plate/PlateCountries';
import { PlateFinding } from '~/core/plate/PlateFinding';
import { Rect } from '~/core/utils/Rect';
import type { Raster } from './pixels';
import { platesIn } from './platesIn';
import { certaintyOf, type ReadLine, readLine } from './readLine';
import { TiltedBox } from './TiltedBox';

/** Where the code may be, from the left end of a plate's characters, in parts of their height. */
const BANDS = [
  { x: -0.1, y: 0.25, width: 0.8, height: 0.4 },
  { x: -0.35, y: 0.25, width: 0.65, height: 0.4 },
];
/** As the reader sees it: a code that is stretched like a plate is taken for another one. */
const WIDTH = 96;
const LEAST_CERTAINTY = 0.5;

/**
 * The lines, and the country's code beside the best plate among them: what looks like a part of a Turkish plate may be
 * a whole one from elsewhere. The finder mostly overlooks so short a text.
 */
export async function withPlateCountry(picture: Raster, lines: readonly ReadLine[]): Promise<readonly ReadLine[]> {
  const [best] = platesIn(lines);
  if (!best || best.reading.country || PlateFinding.strict(best)) return lines;
  const { place } = lines[best.reading.lineIndices[0]!]!;
  const codes: ReadLine[] = [];
  for (const band of BANDS) codes.push(await readLine(picture, TiltedBox.beside(place, band), WIDTH));
  const [code] = codes
    .filter((line) => PlateCountries.normalizeCode(line.text) && certaintyOf(line) >= LEAST_CERTAINTY)
    .sort((a, b) => certaintyOf(b) - certaintyOf(a));
  return code ? [...lines, { ...code, place: besideLine(TiltedBox.bounds(place)) }] : lines;
}

/**
 * A tilted plate's bounds are much higher than its code's; here the finder of plates sees that they belong together.
 */
function besideLine(line: Rect): TiltedBox {
  const side = Rect.height(line) / 2;
  return { x: line.left - side / 2, y: Rect.centerY(line) + side * 0.55, width: side, height: side, angle: 0 };
}
