import type { Size } from '~/core/utils/Rect';
import { Detail } from './findLines';
import { lookForPlates } from './lookForPlates';
import { type Raster, sizeOf } from './pixels';
import { isWhole, platesIn } from './platesIn';
import { certaintyOf, type ReadLine } from './readLine';
import { TiltedBox } from './TiltedBox';
import { withPlateCountry } from './withPlateCountry';

/** How many pixels of the picture the finder sees first: a plate that fills a good part of it shows at once. */
const FIRST_SIGHT = 65_000;
/** A plate has no more. */
const ONE_PLATE_LINES = 2;
/** How certain each character has to be for a plate that needs no other look. */
const CERTAIN = 0.5;

/** Looks closer only as long as no whole plate was found. */
export async function readPlates(picture: Raster): Promise<readonly ReadLine[]> {
  const atFirstSight = await lookForPlates(picture, firstDetail(sizeOf(picture)), ONE_PLATE_LINES);
  if (holdsCertainPlate(atFirstSight)) return withPlateCountry(picture, atFirstSight);

  const atAGlance = await glanceForPlates(picture);
  // After a frame, the next one comes soon.
  if (platesIn(atAGlance).some(isWhole) || picture instanceof VideoFrame) return atAGlance;

  return withPlateCountry(picture, joinLooks(atAGlance, await lookForPlates(picture, Detail.closerLook)));
}

export const glanceForPlates = async (picture: Raster): Promise<readonly ReadLine[]> =>
  withPlateCountry(picture, await lookForPlates(picture, Detail.glance));

/** The lines of the plates that need no closer look. */
export const wholePlatesIn = (lines: readonly ReadLine[]): ReadLine[] =>
  platesIn(lines)
    .filter(isWhole)
    .flatMap(({ reading }) => reading.lineIndices.map((line) => lines[line]!));

/**
 * The lines of a closer look, but plates as they were read at a glance: from close by, a large one falls into pieces.
 */
export function joinLooks(atAGlance: readonly ReadLine[], closer: readonly ReadLine[]): ReadLine[] {
  const within = ({ place }: ReadLine) => closer.filter((line) => TiltedBox.contains(place, line.place));
  const better = platesIn(atAGlance).flatMap((plate) =>
    plate.reading.lineIndices
      .map((line) => atAGlance[line]!)
      .filter((line) => isWhole(plate) || within(line).length !== 1),
  );
  const worse = new Set(better.flatMap(within));
  return [...new Set(better), ...closer.filter((line) => !worse.has(line))];
}

const firstDetail = ({ width, height }: Size) =>
  Math.sqrt((FIRST_SIGHT * Math.max(width, height)) / Math.min(width, height));

const holdsCertainPlate = (lines: readonly ReadLine[]) =>
  platesIn(lines).some(
    (plate) => isWhole(plate) && plate.reading.lineIndices.every((line) => certaintyOf(lines[line]!) >= CERTAIN),
  );
