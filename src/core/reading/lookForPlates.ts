import { findLines } from './findLines';
import type { Raster } from './pixels';
import { isWhole, platesIn } from './platesIn';
import { PLATE_WIDTH, type ReadLine, readLine } from './readLine';
import { TiltedBox } from './TiltedBox';

const MOST_LINES = 8;
/** Width over height, of a plate that was found together with its band and what stands beside it. */
const LONGEST_PLATE = 10;
/** In parts of the height of a plate: lower text beside it. */
const SMALL_PRINT = 0.6;
/** The same, of the other lines of a plate. */
const ONE_PLATE = 0.75;

/**
 * Looks at the picture once, and reads as little as it takes to find plates. `detail` is the longer side of the picture
 * as the finder sees it, `patience` after how many lines without a plate it gives up.
 */
export async function lookForPlates(
  picture: Raster,
  detail: number,
  patience = MOST_LINES,
): Promise<readonly ReadLine[]> {
  const lines: ReadLine[] = [];
  let smallPrint = 0;
  const places = (await findLines(picture, detail, 'plates')).filter(TiltedBox.isLevel);
  for (const place of places.slice(0, MOST_LINES)) {
    if (smallPrint === 0 && lines.length >= patience) break;
    const ratio = place.width / place.height;
    // Country codes are small print too, but short.
    if (ratio > LONGEST_PLATE || (ratio > 2 && place.height < smallPrint)) continue;
    const line = await readLine(picture, place, PLATE_WIDTH);
    if (!line.text) continue;
    lines.push(line);
    if (smallPrint === 0 && platesIn(lines).some(isWhole)) smallPrint = place.height * SMALL_PRINT;
  }
  return withoutStrays(lines);
}

/** The lines of one plate are about equally high: what is much lower than the rest of it was never on it. */
function withoutStrays(lines: readonly ReadLine[]): readonly ReadLine[] {
  const [best] = platesIn(lines);
  const heights = best?.reading.lineIndices.map((line) => lines[line]!.place.height) ?? [];
  const lowest = Math.min(...heights);
  if (lowest >= Math.max(...heights) * ONE_PLATE) return lines;
  return withoutStrays(lines.filter(({ place }) => place.height !== lowest));
}
